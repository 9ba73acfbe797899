#!/usr/bin/python3
"""A window of WebKit that a test leads. Unlike the driver's own it isn't always a private one."""
import os

import gi

gi.require_version('Gtk', '3.0')
gi.require_version('WebKit2', '4.1')
from gi.repository import Gtk, WebKit2

# The page hears of it as of a wish for little motion.
Gtk.Settings.get_default().set_property('gtk-enable-animations', False)
home = os.environ['HOME']
if os.environ.get('PRIVATE'):
    data = WebKit2.WebsiteDataManager.new_ephemeral()
else:
    data = WebKit2.WebsiteDataManager(base_data_directory=home + '/data', base_cache_directory=home + '/cache')
context = WebKit2.WebContext(website_data_manager=data)
context.set_automation_allowed(True)


def open_view(_session):
    window = Gtk.Window(decorated=False, default_width=844, default_height=390)
    view = WebKit2.WebView(web_context=context, is_controlled_by_automation=True)
    window.add(view)
    window.show_all()
    view.connect('close', lambda _view: window.destroy())
    return view


def start(_context, session):
    info = WebKit2.ApplicationInfo()
    info.set_name('Quillmere')
    info.set_version(1, 0, 0)
    session.set_application_info(info)
    session.connect('create-web-view', open_view)


context.connect('automation-started', start)
Gtk.main()

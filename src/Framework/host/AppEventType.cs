/*
 * Names the kinds of AppEvent; Browser is sent before a page opens.
 */
namespace ruvod.vavoz.ui;

public enum AppEventType { Hidden, Sleep, Browser, Exit, Resume }

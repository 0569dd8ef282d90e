namespace form;

// Colours of windows and menus.
public partial class MyFormBase
{
    public const int
        SC_MAINMENU_SELECT = unchecked((int)0xFFFFFFFF), SC_MAINMENU_NOTSELECT = unchecked((int)0xFF6FC0E3),
        SC_BUILD_TAB_SELECT = unchecked((int)0xFFFFFFFF), SC_BUILD_TAB_NOTSELECT = unchecked((int)0xFF666666),
        SC_BUILD_NAME = unchecked((int)0xFF212433), SC_BUILD_PRICE_BRACK = unchecked((int)0xFF636570), SC_BUILD_PRICE_RED = unchecked((int)0xFFD20000),
        SC_WINDOW_TITLE = unchecked((int)0xFFF5F5F5), SC_WINDOW_BLACK = unchecked((int)0xFF364151),
        SC_WINDOW_RED = unchecked((int)0xFFFF6419), SC_WINDOW_BLUE = unchecked((int)0xFF0064FF),
        SC_WINDOW_SELECT = unchecked((int)0xFFF8C16C), SC_WINDOW_GRAY = unchecked((int)0xFF9C9B9B);
}

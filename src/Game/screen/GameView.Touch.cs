namespace surface;

// What a touch does, by the kind of its area: it presses a key, or leaves a number in the top form, or both.
public partial class GameView
{
    const int NoCell = int.MaxValue, NoKind = -1;
    const int TurnSpeed = 10;

    public override void OnTouchEvent(TouchEvent e)
    {
        if (GetTouchValueAccessor() is MyFormBase form && !form.OnTouchEvent(e)) return;
        int value = e.component.value;
        switch (e.component.id)
        {
            case ID_TITLEMENU: OnTouchTitleMenu(e.type, value, e); break;
            case ID_DLGPAGE or ID_ARROW: OnTouchDlgPage(e.type, value, e); break;
            case ID_DLGCMD or ID_SUBMENU: OnTouchDlgCmd(e.type, value, e); break;
            case ID_DLGSEL or ID_LIST or ID_SLIST: OnTouchList(e.type, value, e); break;
            case ID_KEYCLICK or ID_PLUS or ID_MINUS: OnTouchKeyClick(e.type, value, e); break;
            case ID_KEYPRESS: OnTouchKeyPress(e.type, value, e); break;
            case ID_KEYDOWN: OnTouchKey(e.type == TouchEvent.TYPE_DOWN, value, e); break;
            case ID_KEYUP: OnTouchKey(e.type == TouchEvent.TYPE_UP, value, e); break;
            case ID_MAINMENU: OnTouchMainMenu(e.type, value, e); break;
            case ID_VSCROLLBAR or ID_VSCROLLBAR2 or ID_VSCROLLBAR3: OnTouchVScrollBar(e.type, value, e); break;
            case ID_VSCROLLBTN: OnTouchVScrollButton(e.type, value, e); break;
            case ID_UNMARKER: OnTouchUnMarker(e.type); break;
            case ID_TRACKBAR when e.type == TouchEvent.TYPE_CELL_DRAG: Set(value, e.dx, e.component); break;
            case ID_OVER when e.type == TouchEvent.TYPE_ON: Set(value, e.component); break;
            case ID_NO when e.type == TouchEvent.TYPE_ENTER: Set(value, e.component); break;
            case ID_ARROWPRESS or ID_ARROWPRESS_L or ID_ARROWPRESS_R: OnTouchArrowPress(e.type, value, e); break;
            case ID_PREV or ID_NEXT: OnTouchNextPrev(e.type, value, e); break;
        }
    }

    /// <summary>The key that an area's option names, or else this one.</summary>
    static int GetKey(TouchComponent component, int defaultKey) => component.option?.keys is [int key, ..] ? key : defaultKey;

    /// <summary>Areas of keys may carry a number for the form instead.</summary>
    static bool IsTouchValue(int value) => TouchValues.GetKind(value) != 0;

    /// <summary>The key that such an area stands for: none named means select.</summary>
    static int KeyOf(int value) => 1 << ((value == 0 ? KEYID_SELECT : value) & 31);

    static bool Ends(int type) => type is TouchEvent.TYPE_LOST or TouchEvent.TYPE_CANCEL;

    void OnTouchTitleMenu(int type, int value, TouchEvent e)
    {
        if (type == TouchEvent.TYPE_UP) canvas_.KeyClick(GetKey(e.component, Canvas.KEY_SELECT));
        else if (type == TouchEvent.TYPE_ENTER) Set(VALUE_SELMENU, value, e.component);
    }

    void OnTouchDlgPage(int type, int value, TouchEvent e)
    {
        int key = 1 << (value & 31);
        if (type == TouchEvent.TYPE_CLICK)
        {
            canvas_.KeyClick(key);
            SlideArrow(e.component, left: value == KEYID_LEFT);
        }
        else if (Ends(type)) canvas_.KeyUp(GetKey(e.component, key));
    }

    /// <summary>The touched arrow slides away to where it points.</summary>
    internal void SlideArrow(TouchComponent arrow, bool left)
    {
        int piece = IsLeftArrow(arrow.paintFrame) ? TEX_LEFT_ARW_L : TEX_RIGHT_ARW_L;
        AddEffect(TouchEffect.ID_BUTTON, arrow.paintX, arrow.paintY, piece, arrow).vx_ = left ? -TurnSpeed : TurnSpeed;
    }

    void OnTouchDlgCmd(int type, int value, TouchEvent e)
    {
        if (type is not (TouchEvent.TYPE_UP or TouchEvent.TYPE_ENTER)) return;
        Set(value, e.component);
        if (type == TouchEvent.TYPE_UP) canvas_.KeyClick(GetKey(e.component, Canvas.KEY_SELECT));
    }

    void OnTouchList(int type, int value, TouchEvent e)
    {
        bool marks = e.component.Check(TouchOption.FLAG_MARKER) && !CheckMarker(e.component.GetKey());
        if (type != TouchEvent.TYPE_UP || !marks)
        {
            OnTouchDlgCmd(type, value, e);
            return;
        }
        Set(value, e.component);
        markComponentKey_ = e.component.GetKey();
    }

    void OnTouchKeyClick(int type, int value, TouchEvent e)
    {
        if (type != TouchEvent.TYPE_CLICK) return;
        if (IsTouchValue(value)) Set(value, e.component);
        else canvas_.KeyClick(GetKey(e.component, KeyOf(value)));
    }

    void OnTouchKeyPress(int type, int value, TouchEvent e)
    {
        if (type == TouchEvent.TYPE_DOWN)
        {
            if (IsTouchValue(value)) Set(value, e.component);
            else canvas_.KeyDown(GetKey(e.component, KeyOf(value)), false);
        }
        else if (Ends(type) && !IsTouchValue(value)) canvas_.KeyUp(GetKey(e.component, KeyOf(value)));
    }

    void OnTouchKey(bool pressed, int value, TouchEvent e)
    {
        if (!pressed) return;
        if (IsTouchValue(value)) Set(value, e.component);
        else canvas_.KeyDown(GetKey(e.component, KeyOf(value)), true);
    }

    /// <summary>A number for the form comes with the key of the arrow's direction, if it has one.</summary>
    void OnTouchArrowPress(int type, int value, TouchEvent e)
    {
        int key = GetKey(e.component, !IsTouchValue(value) ? KeyOf(value) : e.component.id switch
        {
            ID_ARROWPRESS_L => Canvas.KEY_LEFT,
            ID_ARROWPRESS_R => Canvas.KEY_RIGHT,
            _ => 0,
        });
        bool hasKey = !IsTouchValue(value) || e.component.id != ID_ARROWPRESS;
        if (type == TouchEvent.TYPE_DOWN)
        {
            if (IsTouchValue(value)) Set(value, e.component);
            if (hasKey) canvas_.KeyDown(key, true);
        }
        else if (Ends(type))
        {
            if (hasKey) canvas_.KeyUp(key);
        }
        else if (type == TouchEvent.TYPE_CLICK) SlideArrow(e.component, left: value == KEYID_LEFT || e.component.id == ID_ARROWPRESS_L);
    }

    void OnTouchNextPrev(int type, int value, TouchEvent e)
    {
        if (type == TouchEvent.TYPE_ON)
        {
            if (IsTouchValue(value)) Set(value, e.component);
            else canvas_.KeyDown(KeyOf(value), true);
        }
        else if (Ends(type) && !IsTouchValue(value)) canvas_.KeyUp(KeyOf(value));
    }

    /// <summary>While a submenu is open, another entry of the main menu closes it and is chosen there.</summary>
    void OnTouchMainMenu(int type, int value, TouchEvent e)
    {
        if (type is not (TouchEvent.TYPE_UP or TouchEvent.TYPE_ENTER)) return;
        if (GetComponentId(ID_SUBMENU) == null)
        {
            Set(value, e.component);
            if (type == TouchEvent.TYPE_UP) canvas_.KeyClick(Canvas.KEY_SELECT);
        }
        else if (FindMainMenu() is { } menu && Get(menu, value) != MyFormBase.ValueOf(value))
        {
            FormManager.GetInstance().Pop();
            Set(menu, value, e.component);
        }
    }

    static SubForm? FindMainMenu()
    {
        var manager = FormManager.GetInstance();
        for (int i = 0; i < manager.GetFormsNum(); i++)
            if (manager.GetForm(i) is SubForm { type_: SubForm.TYPE_MAIN_MENU } menu) return menu;
        return null;
    }

    /// <summary>The list follows the thumb, and the selection stays where it is on the screen.</summary>
    static void OnTouchVScrollBar(int type, int value, TouchEvent e)
    {
        if (e.component.option?.args is not [int total, int visible, ..] args) return;
        int before = Get(value), position = type switch
        {
            TouchEvent.TYPE_CELL_DRAG => e.dy,
            TouchEvent.TYPE_GRID_DRAG => before + e.dy,
            _ => NoCell,
        };
        if (position == NoCell) return;
        position = Math.Clamp(position, 0, Math.Max(0, total - visible));
        if (position == before) return;
        Set(value, position, e.component);

        int kind = args.Length > 2 ? args[2] : NoKind;
        if (kind is NoKind or VALUE_PAGE) return;
        int selected = Get(kind), moved = position - before;
        // The second style of bar stands beside lists with two items in a row.
        selected = e.component.id == ID_VSCROLLBAR2 ? selected + 2 * moved : Math.Min(selected + moved, total - 1);
        Set(kind, Math.Max(0, selected), e.component);
    }

    /// <summary>While the pointer rests above or below a list, the selection moves on, and the list with it.</summary>
    static void OnTouchVScrollButton(int type, int value, TouchEvent e)
    {
        if (type != TouchEvent.TYPE_ON || e.component.option?.args is not [int total, int visible, int kind, ..] || kind == NoKind) return;
        int top = Get(value), selected = Get(kind);
        if (MyFormBase.ValueOf(value) == 1) selected = selected < total - 1 ? selected + 1 : selected;
        else if (selected > 0) selected--;
        if (selected != Get(kind)) Set(kind, selected, null);

        int scrolled = selected >= visible + top ? selected - visible + 1 : Math.Min(selected, top);
        scrolled = Math.Min(scrolled, Math.Max(0, total - visible));
        if (scrolled != top) Set(value, scrolled, null);
    }

    /// <summary>A touch beside the marked row takes the mark away. Scrolling doesn't.</summary>
    void OnTouchUnMarker(int type)
    {
        switch (type)
        {
            case TouchEvent.TYPE_DOWN:
                markComponentFrame_ = 0;
                if (!Scrolls(type) && !IsOnMarked(type)) ClearMarker();
                break;
            case TouchEvent.TYPE_UP when !Scrolls(type) && !IsOnMarked(type):
            case TouchEvent.TYPE_DRAG when !IsOnMarked(type):
                ClearMarker();
                break;
        }
    }

    bool Scrolls(int type) =>
        GetTouchEventId(ID_VSCROLLBAR, type) != null || GetTouchEventId(ID_VSCROLLBAR2, type) != null || GetTouchEventId(ID_VSCROLLBAR3, type) != null;

    bool IsOnMarked(int type) => markComponentKey_ != NothingMarked && GetTouchEventKey(markComponentKey_, type) != null;
}

namespace surface;

// What forms call while they draw. Places are in units, relative to the origin of the graphics that they draw with.
public partial class GameView
{
    static readonly int TrackColor = Graphics.GetColorOfRGB(30, 30, 30);

    /// <summary>A grabbed scroll bar is this much taller than any window: the drag goes on wherever the pointer is.</summary>
    const int GrabbedHeight = 1000;
    const int GrabbedLeft = 30, GrabbedWidth = 125, ThumbWidth = 5;

    /// <summary>At its ends a scroll bar's thumb can be touched this much beyond.</summary>
    const int ThumbEndReach = 20;
    const int WideRowReach = 120;
    const int KnobLeft = 15, KnobWidth = 32, SignMargin = 15;

    /// <summary>The last scroll bar asked for wider rows.</summary>
    bool addScrollMargin_;

    /// <summary>The whole view.</summary>
    public static TouchComponent? AddTouch(int id, int value = 0, TouchOption? option = null)
    {
        var view = GetInstance();
        return view._addTouch(null, id, new(0, 0, view.GetGameWidth(), view.GetGameHeight()), value, option);
    }

    public static TouchComponent? AddTouch(Graphics? g, int id, int x, int y, int w, int h, int value = 0, TouchOption? option = null) =>
        GetInstance()._addTouch(g, id, new(x, y, w, h), value, option);

    /// <summary>Registers the place of a sheet's frame; arrows are drawn, other frames are the caller's.</summary>
    public static TouchComponent? AddTouch(Graphics? g, int id, int x, int y, Seb seb, int frame, int value = 0, TouchOption? option = null)
    {
        var bounds = seb.GetBRect(frame);
        if (g != null && id is ID_DLGPAGE or ID_ARROW or ID_ARROWPRESS or ID_ARROWPRESS_L or ID_ARROWPRESS_R)
            return GetInstance().AddArrow(g, id, x, y, bounds, frame, value, option);
        return SetPaint(AddTouch(g, id, x + bounds.X, y + bounds.Y, bounds.Width, bounds.Height, value, option), g, x, y, frame);
    }

    static TouchComponent? SetPaint(TouchComponent? component, Graphics? g, int x, int y, int frame)
    {
        component?.SetPaint(x + (g?.GetOriginX() ?? 0), y + (g?.GetOriginY() ?? 0), frame);
        return component;
    }

    /// <summary>The frames of sheets that show an arrow to the left.</summary>
    static bool IsLeftArrow(int frame) => frame is 0 or 3;

    /// <summary>An arrow in the middle of the frame's bounds. It can be touched well beside it.</summary>
    TouchComponent? AddArrow(Graphics g, int id, int x, int y, Rect bounds, int frame, int value, TouchOption? option)
    {
        bool left = IsLeftArrow(frame);
        var (still, lit) = left ? (TEX_LEFT_ARW, TEX_LEFT_ARW_L) : (TEX_RIGHT_ARW, TEX_RIGHT_ARW_L);
        int piece = CheckTouch(id, value) ? lit : still;
        float[] rect = GetImageRect(piece);
        x += (int)(bounds.X + bounds.Width / 2 - (rect[0] + rect[2] * 0.5f));
        y += (int)(bounds.Y + bounds.Height / 2 - (rect[1] + rect[3] * 0.5f));
        DrawImage(g, x, y, piece);

        var area = new Rect((int)(rect[0] + x), (int)(rect[1] + y), (int)rect[2], (int)rect[3]);
        if (id != ID_DLGPAGE)
        {
            bool reachesLeft = id == ID_ARROWPRESS_L || (left && id != ID_ARROWPRESS_R);
            area = new(area.X - (reachesLeft ? 30 : 10), area.Y - 10, area.Width + 40, area.Height + 20);
        }
        return SetPaint(_addTouch(g, id, area, value, option), g, x, y, frame);
    }

    /// <summary>Every registration ends here. Null when the area doesn't count now.</summary>
    TouchComponent? _addTouch(Graphics? g, int id, Rect area, int value, TouchOption? option)
    {
        if (id == ID_DLGCMD) (option ??= TouchOption.Create()).flag |= TouchOption.FLAG_SAME_ID;
        if (g != null) Decorate(g, id, ref area, value, option);
        if (!OwnsTouches(FormManagerBase.instance_?.GetCurrentForm()) || option?.Check(TouchOption.FLAG_CANCEL_COMPONENT) == true) return null;
        if (value < 0 && Config.PRINT)
        {
            ReportValue(value);
            return null;
        }
        if (g == null) return Register(null, id, area, value, option);

        g.PushOrigin();
        var origin = new Point(g.GetOriginX(), g.GetOriginY(), 0);
        g.SetOrigin(0, 0);
        try
        {
            area = new(area.X + origin.X, area.Y + origin.Y, area.Width, area.Height);
            if (option != null) DrawHighlights(g, id, area, value, option, origin);
            return Register(g, id, area, value, option, origin);
        }
        finally
        {
            g.PopOrigin();
        }
    }

    /// <summary>The top form's areas count, and those of all pages in a stack of menus.</summary>
    static bool OwnsTouches(FormBase? form)
    {
        var top = FormManagerBase.instance_?.GetTopForm();
        return form == top || (form is SubForm lower && top is SubForm upper && lower.IsMenu() && upper.IsMenu());
    }

    public override bool CanForceRegistTouch(FormBase? form) => OwnsTouches(form);

    static void ReportValue(int value)
    {
        Dialog.Show(Dialog.DIALOG_WARNING, "GameTouch._addTouch", $"valueの値が不正です(value={value})");
        IApplication.GetCurrentApp().Terminate();
    }

    /// <summary>What some kinds draw themselves. It may change where they can be touched.</summary>
    void Decorate(Graphics g, int id, ref Rect area, int value, TouchOption? option)
    {
        int middle = area.Y + area.Height / 2;
        bool touched = CheckTouch(id, value);
        switch (id)
        {
            case ID_TRACKBAR:
                DrawTrackBar(g, ref area, Get(value), option!.dragCell![4]);
                break;
            case ID_PLUS:
                DrawImage(g, area.X + SignMargin, middle, touched ? TEX_PLUS_L : TEX_PLUS);
                break;
            case ID_MINUS:
                DrawImage(g, area.Right - SignMargin, middle, touched ? TEX_MINUS_L : TEX_MINUS);
                break;
            case ID_PREV:
                DrawImage(g, area.X + SignMargin, middle, touched ? TEX_LEFT_ARW_L : TEX_LEFT_ARW);
                break;
            case ID_NEXT:
                DrawImage(g, area.X + SignMargin, middle, touched ? TEX_RIGHT_ARW_L : TEX_RIGHT_ARW);
                break;
            case ID_VSCROLLBAR or ID_VSCROLLBAR2 or ID_VSCROLLBAR3:
                DrawScrollBar(g, id, ref area, value, option!);
                break;
        }
    }

    void DrawTrackBar(Graphics g, ref Rect area, int position, int positions)
    {
        int rail = area.Y + (area.Height - 4) / 2, knob = area.X + position * ((area.Width - 2) / (positions - 1));
        g.SetColor(TrackColor);
        g.FillRect(area.X + 1, rail, area.Width - 2, 4);
        g.FillRect(area.X, rail + 1, area.Width, 2);
        DrawImage(g, knob, rail + 2, TEX_TRACK_BAR);
        area = new(knob - KnobLeft, area.Y, KnobWidth, area.Height);
    }

    /// <summary>The area becomes the thumb; while it is dragged, a tall strip around it.</summary>
    void DrawScrollBar(Graphics g, int id, ref Rect area, int value, TouchOption option)
    {
        int total = option.args![0], visible = option.args[1];
        bool grabbed = total > visible && CheckFirstTouch(id, value);
        if (grabbed) ClearMarker();
        addScrollMargin_ = option.Check(TouchOption.FLAG_SCROLL_BAR_ADD_MARGIN);
        if (id == ID_VSCROLLBAR3) return;

        int[]? thumb = DrawVerticalScroll(g, area.X, area.Y, area.Width, area.Height, Get(value), total - 1, visible, grabbed,
            id == ID_VSCROLLBAR ? 0 : 1);
        if (thumb == null) return;
        if (!grabbed)
        {
            area = new(area.X, thumb[0], ThumbWidth, thumb[1]);
            return;
        }
        option.flag |= TouchOption.FLAG_MAX_PRIORITY | TouchOption.FLAG_CANCEL_SCREEN_LIMIT;
        if (visible == 1) option.dragCell = [area.X + g.GetOriginX(), area.Y + g.GetOriginY(), area.Width, area.Height, 0, total];
        else
        {
            float row = (float)(area.Height - thumb[1]) / (total - visible);
            option.dragGridH = row > 0 ? row : 1;
        }
        area = new(area.X - GrabbedLeft, -GrabbedHeight, GrabbedWidth, 2 * GrabbedHeight);
    }

    /// <summary>Registers an area whose place doesn't depend on the origin any more.</summary>
    TouchComponent? Register(Graphics? g, int id, Rect area, int value, TouchOption? option, Point origin = default)
    {
        if (!registTouch || FormManagerBase.instance_?.GetCurrentForm() is SubForm { IsDeaf: true }) return null;
        float scale = g?.GetScale() ?? scaleRatio_;
        var reached = Widen(id, area, value, ref option);
        if (TOUCHPARAMS[id].InView && option?.Check(TouchOption.FLAG_CANCEL_SCREEN_LIMIT) != true) reached = KeepInView(reached, scale);
        if (scale != scaleRatio_)
        {
            // Inside a window that is drawn smaller; touches are judged in the view's own units.
            double zoom = (double)scale / scaleRatio_;
            reached = new(origin.X + (int)(zoom * (reached.X - origin.X)), origin.Y + (int)(zoom * (reached.Y - origin.Y)),
                (int)(zoom * reached.Width), (int)(zoom * reached.Height));
        }
        if (AddTouchComponent(id, reached.X, reached.Y, reached.Width, reached.Height, value, option) is not { } component) return null;
        component.SetPaint(area.X, area.Y);
        ShareRoom(component);
        return component;
    }

    /// <summary>Where an area can be touched: beyond what is drawn, as its kind or its option says.</summary>
    Rect Widen(int id, Rect area, int value, ref TouchOption? option)
    {
        var reach = TOUCHPARAMS[id];
        if (option?.margin is [int marginLeft, int marginRight, int marginTop, int marginBottom, ..])
            reach = reach with { Left = marginLeft, Right = marginRight, Top = marginTop, Bottom = marginBottom };
        if (canvas_.GetCurrentInputDevice() != Canvas.InputDevices.Touch) reach = ForMouse(id, reach);
        int left = area.X - reach.Left, right = area.Right + reach.Right, top = area.Y - reach.Top, bottom = area.Bottom + reach.Bottom;
        switch (id)
        {
            case ID_MAINMENU when FormManagerBase.instance_?.GetCurrentForm() != GetTouchValueAccessor():
                right = area.Right;
                break;
            case ID_SUBMENU when GetComponentId(ID_MAINMENU) != null:
                left = area.X;
                break;
            case ID_SLIST when addScrollMargin_:
                right += WideRowReach;
                break;
            case ID_VSCROLLBAR or ID_VSCROLLBAR2 or ID_VSCROLLBAR3:
                if (CheckFirstTouch(id, value)) (option ??= TouchOption.Create()).flag |= TouchOption.FLAG_TOP_PRIORITY;
                else
                {
                    int position = Get(value);
                    if (position <= 0) top -= ThumbEndReach;
                    if (option?.args is [int total, int visible, ..] && position >= total - visible) bottom += ThumbEndReach;
                }
                break;
            case ID_VSCROLLBTN:
                EndAtItems(left, right, ref top, ref bottom, value);
                break;
            case ID_TRACKBAR when CheckFirstTouch(id, value):
                (option ??= TouchOption.Create()).flag |= TouchOption.FLAG_TOP_PRIORITY;
                return new(0, 0, GetGameWidth(), GetGameHeight());
        }
        return new(left, top, right - left, bottom - top);
    }

    /// <summary>A finger needs room beside a thin scroll bar. With a mouse, which may follow any key, the rows have all of their width.</summary>
    static Reach ForMouse(int id, Reach reach) => id switch
    {
        ID_SLIST => reach with { Right = Math.Max(reach.Right, 0) },
        ID_VSCROLLBAR or ID_VSCROLLBAR2 or ID_VSCROLLBAR3 => reach with { Left = 1 },
        _ => reach,
    };

    Rect KeepInView(Rect area, float scale)
    {
        int left = Math.Max(area.X, 0), right = Math.Min(area.Right, (int)(width_ * 100 / scale + 0.01f));
        int top = Math.Max(area.Y, 0), bottom = Math.Min(area.Bottom, (int)(height_ * 100 / scale + 0.01f));
        return new(left, top, right - left, bottom - top);
    }

    /// <summary>A scroll zone ends where the list's items begin.</summary>
    void EndAtItems(int left, int right, ref int top, ref int bottom, int value)
    {
        for (int i = 0; i < GetComponentLength(); i++)
        {
            var item = GetComponent(i);
            if (item.id is not (ID_DLGCMD or ID_DLGSEL)) continue;
            if (!CheckHitRect(left, top, right - left, bottom - top, item.x, item.y, item.width, item.height)) continue;
            if (MyFormBase.ValueOf(value) == 1) bottom = item.y;
            else if (MyFormBase.ValueOf(value) == 0) top = item.y + item.height;
        }
    }

    /// <summary>Touching edges count.</summary>
    static bool CheckHitRect(int x1, int y1, int w1, int h1, int x2, int y2, int w2, int h2) =>
        x1 + w1 >= x2 && x2 + w2 >= x1 && y2 + h2 >= y1 && y1 + h1 >= y2;

    static int GetCollisionBits(TouchComponent component) =>
        (TOUCHPARAMS[component.id].Collides ? 1 << component.id : 0) | (component.option?.collisionBits ?? 0);

    /// <summary>Areas reach beyond their pictures; neighbours share the room between them.</summary>
    void ShareRoom(TouchComponent added)
    {
        int bits = GetCollisionBits(added), priority = added.GetPriority();
        for (int i = 0; i < GetComponentLength(); i++)
        {
            var other = GetComponent(i);
            if (other == added || ((GetCollisionBits(other) >> added.id | bits >> other.id) & 1) == 0) continue;
            if (other.GetPriority() != priority) continue;
            if (!CheckHitRect(added.x, added.y, added.width, added.height, other.x, other.y, other.width, other.height)) continue;
            Split(added, other);
        }
    }

    static void Split(TouchComponent added, TouchComponent other)
    {
        int overlapX = added.x > other.x ? other.x + other.width - added.x : added.x + added.width - other.x;
        int overlapY = added.y > other.y ? other.y + other.height - added.y : added.y + added.height - other.y;
        bool beside = overlapX < overlapY;
        if (added.x == other.x) beside &= added.width != other.width;
        if (added.y == other.y) beside |= added.height == other.height;
        if (beside)
        {
            var (left, right) = added.x <= other.x ? (added, other) : (other, added);
            left.width -= overlapX / 2;
            right.x += overlapX - overlapX / 2;
            right.width -= overlapX - overlapX / 2;
        }
        else
        {
            var (upper, lower) = added.y <= other.y ? (added, other) : (other, added);
            upper.height -= overlapY / 2;
            lower.y += overlapY - overlapY / 2;
            lower.height -= overlapY - overlapY / 2;
        }
    }
}

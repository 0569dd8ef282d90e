namespace surface;

// One key: drawn and registered in one go, and what happens when it is touched.
public partial class GamePad
{
    const int EmblemPeriod = 800, EmblemWidth = 24;

    /// <summary>Draws a key and, when it has a function, makes it touchable.</summary>
    /// <param name="x">In units, relative to the origin of the graphics.</param>
    /// <param name="value">The bit that it presses.</param>
    void AddTouch(Graphics g, float x, float y, int id, int value = 0, bool enable = true)
    {
        float originX = g.GetOriginFX(), originY = g.GetOriginFY();
        g.SetOrigin(0, 0);
        try
        {
            if (GetSideViewRatio() is > 0 and var ratio) AddSmallSoftKey(g, x + originX, y + originY, id, value, enable, ratio);
            else AddKey(g, x + originX, y + originY, id, value, enable);
        }
        finally
        {
            g.SetOrigin(originX, originY);
        }
    }

    void AddKey(Graphics g, float x, float y, int id, int value, bool enable)
    {
        var key = GetKey(id);
        if (!enable)
        {
            if (key.Idle != NoPiece) DrawImage(g, x, y, key.Idle);
            return;
        }
        if (key.Face != NoPiece) DrawImage(g, x, y, key.Face);
        if (CheckFirstTouch(id)) DrawImage(g, x, y, key.Lit);
        if (id is ID_PAD_ON or ID_PAD_OFF) DrawImage(g, x + 10, y + 4, id == ID_PAD_ON ? TEX_PAD_ON : TEX_PAD_OFF);
        else if (GetLabel(id) is { } label) DrawLabel(g, x, y, id, label, 1);

        var lit = pieces_[key.Lit];
        float left = x + lit.X - key.Left, top = y + lit.Y - key.Top;
        float width = x + lit.W + key.Right - left, height = y + lit.H + key.Bottom - top;
        if (mode_ == MODE_OVERLAP && id == ID_SOFT2 && IsBackOfPage())
            (left, top, width, height) = (left - 10, top - 30, width + 10, height + 30);
        Register(id, left, top, width, height, value, GetOption(id), x, y);
    }

    /// <summary>Pages are often left: their "back" is easy to hit.</summary>
    bool IsBackOfPage() =>
        canvas_.GetSoftLabelR() == AppData.softLabels_[AppData.SOFT_MODORU]
        && FormManager.GetInstance().GetTopForm()?.GetId() is AppData.FORMID_RANK or AppData.FORMID_SUB;

    /// <summary>Two arrows may be held at once. Beside the view the pad gives way to what lies over it.</summary>
    TouchOption GetOption(int id) => TouchOption.Create(
        (id is ID_UP or ID_DOWN or ID_LEFT or ID_RIGHT ? TouchOption.FLAG_THROUGH : 0)
        | (mode_ == MODE_OVERLAP ? 0 : TouchOption.FLAG_MIN_PRIORITY));

    void Register(int id, float left, float top, float width, float height, int value, TouchOption? option, float paintX, float paintY) =>
        AddTouchComponent(id, (int)left, (int)top, (int)width, (int)height, value, option)?.SetPaint((int)paintX, (int)paintY);

    string? GetLabel(int id) => id switch
    {
        ID_SOFT1 or ID_WEB => canvas_.GetSoftLabelL(),
        ID_SOFT2 => canvas_.GetSoftLabelR(),
        ID_SOFT3 => canvas_.GetSoftLabel(Canvas.SOFT_KEY_3),
        ID_SOFT4 => canvas_.GetSoftLabel(Canvas.SOFT_KEY_4),
        ID_SOFTM => canvas_.GetSoftLabel(Canvas.SOFT_KEY_3) ?? canvas_.GetSoftLabel(Canvas.SOFT_KEY_4),
        _ => null,
    };

    /// <summary>A soft key beside a narrow view shrinks towards its corner of the window.</summary>
    void AddSmallSoftKey(Graphics g, float x, float y, int id, int value, bool enable, float ratio)
    {
        if (GetLabel(id) is not { } label) return;
        var key = GetKey(id);
        var (faceX, faceY) = Shrink(pieces_[key.Face]);
        int frame = id == ID_SOFT2 ? TEX_SOFT2_FRAME : TEX_SOFT1_FRAME;
        DrawSoftLabelImage(g, faceX - (id == ID_SOFT2 ? 6 : 2), faceY - 3, frame, ratio);
        if (!enable)
        {
            DrawSoftLabelImage(g, faceX, faceY, key.Idle, ratio);
            return;
        }
        DrawSoftLabelImage(g, faceX, faceY, key.Face, ratio);
        var lit = pieces_[key.Lit];
        if (CheckFirstTouch(id))
        {
            var (litX, litY) = Shrink(lit);
            DrawSoftLabelImage(g, litX, litY, key.Lit, ratio);
        }
        DrawLabel(g, faceX, faceY, id, label, ratio);

        // Lower keys are still as high as a finger needs.
        float missing = (1 - ratio) * lit.H;
        Register(id, faceX - key.Left + lit.X, faceY - key.Top + lit.Y - missing / 2,
            ratio * (key.Left + lit.W + key.Right - lit.X), key.Top + lit.H + key.Bottom - lit.Y + missing / 2, value, null, faceX, faceY);

        (float X, float Y) Shrink(Piece piece) =>
            (id == ID_SOFT2 ? x + piece.W - (int)(ratio * piece.W) : x, y + piece.H - (int)(ratio * piece.H));
    }

    void DrawSoftLabelImage(Graphics g, float x, float y, int id, float ratio) =>
        DrawScaledImage(g, x, y, (int)(ratio * pieces_[id].W), (int)(ratio * pieces_[id].H), id);

    /// <summary>What presses the key on a controller.</summary>
    Joystick.Buttons GetButton(int id) => id switch
    {
        ID_SOFT1 or ID_WEB => Joystick.Buttons.L,
        ID_SOFT2 => Joystick.Buttons.R,
        ID_SOFT3 => Joystick.Buttons.ZL,
        ID_SOFT4 => Joystick.Buttons.ZR,
        ID_SOFTM => canvas_.GetSoftLabel(Canvas.SOFT_KEY_3) != null ? Joystick.Buttons.ZL : Joystick.Buttons.ZR,
        _ => Joystick.Buttons.None,
    };

    void DrawLabel(Graphics g, float x, float y, int id, string label, float ratio)
    {
        var face = pieces_[GetKey(id).Face];
        float centerX = x + ratio * (face.X + face.W) * 0.5f - 1, centerY = y + ratio * (face.Y + face.H) * 0.5f - 1;
        if (id == ID_WEB)
        {
            int emblem = JSystem.CurrentTimeMillis() % EmblemPeriod < EmblemPeriod / 2 ? TEX_RUVOD1 : TEX_RUVOD2;
            DrawScaledImage(g, centerX - 27 * ratio, centerY - 10 * ratio, (int)(ratio * pieces_[emblem].W), (int)(ratio * pieces_[emblem].H), emblem);
            centerX += EmblemWidth / 2 * ratio;
        }
        Joystick.ShowButton(g, GetButton(id), centerX - 29 * ratio, centerY - 13 * ratio, 100);
        g.SetColor(Graphics.BLACK);
        label = Language.TranslateSoftLabel(label);
        const int room = 56;
        if (MyFormBase.LanguageAddVersion() && g.StringWidth(label) > room)
        {
            MyFormBase.DrawWord(g, label, centerX - room / 2 * ratio, centerY - 11 * ratio, room * ratio, 22 * ratio, Graphics.BLACK);
            return;
        }
        const int center = Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE;
        if (ratio == 1)
        {
            g.DrawText(label, centerX - 30, centerY, 60, center);
            return;
        }
        g.PushFont((int)(ratio * font_.GetSize()));
        g.DrawString(label, centerX, centerY, center);
        g.PopFont();
    }

    public override void OnTouchEvent(TouchEvent e)
    {
        var component = e.component;
        if (GameTools.Current is { } tools && TakeToolTouch(tools, e)) return;
        if (component.id == ID_WEB) WatchWebKey(e.type);
        switch (component.id)
        {
            case ID_UP or ID_DOWN or ID_LEFT or ID_RIGHT:
                if (e.type == TouchEvent.TYPE_DOWN) canvas_.KeyDown(component.value, true);
                else if (e.type is TouchEvent.TYPE_LOST or TouchEvent.TYPE_CANCEL) canvas_.KeyUp(component.value);
                break;
            case ID_PAD_ON or ID_PAD_OFF:
                if (e.type == TouchEvent.TYPE_CLICK) ChooseMode(component.id == ID_PAD_ON ? MODE_FULL : MODE_PLAIN);
                return;
            default:
                if (e.type == TouchEvent.TYPE_CLICK) canvas_.KeyClick(component.value);
                break;
        }
        if (e.type == TouchEvent.TYPE_CLICK) Flash(component);
    }

    void ChooseMode(int mode)
    {
        mode_ = mode;
        var data = AppData.GetInstance();
        data.sysSave_.ints![AppData.SYSSAVEI_PADMODE] = mode;
        data.SaveSystem();
    }

    /// <summary>The lit look of the key swells and fades, as large as the key was drawn.</summary>
    void Flash(TouchComponent component)
    {
        float ratio = GetSideViewRatio() is > 0 and var small ? small : 1;
        int lit = GetKey(component.id).Lit;
        TouchEffectManager.GetInstance().AddEffect(this, TouchEffect.ID_BUTTON, component.paintX + pieces_[lit].X, component.paintY + pieces_[lit].Y,
            component, pieces_.GetButtonPicture(lit, ratio));
    }
}

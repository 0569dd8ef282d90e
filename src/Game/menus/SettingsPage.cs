namespace form;

sealed class SettingsPage : Page
{
    const int CONFIG_SPEED = 1, CONFIG_BGM = 2, CONFIG_SE = 3, CONFIG_CURRENCY = 4, CONFIG_ORIENTATION = 5, Levels = 6, FollowDevice = -1;

    /// <param name="Reversed">The first choice stands for 1.</param>
    sealed record Setting(string Name, int Kind, string[] Choices, string Help, string Help2, bool Reversed = false);

    static readonly Setting[] settings_ =
    [
        new("画面", GameView.VALUE_QUALITY, ["描画優先", "速度優先"], "速度優先にすると一部の演出や", "表示が削除されます", Reversed: true),
        new("ｽﾋﾟｰﾄﾞ", GameView.VALUE_GAMESPEED, ["高速", "普通"], "ゲームの動作速度を変更します", "ｹﾞｰﾑをｸﾘｱすると変更できます", Reversed: true),
        new("BGM", GameView.VALUE_BGM_VOLUME, [], "ゲーム中のボリュームを", "設定します"),
        new("効果音", GameView.VALUE_SE_VOLUME, [], "ゲーム中のボリュームを", "設定します"),
        new("通貨単位", GameView.VALUE_CURRENCY, ["円", "ドル"], "お金の表記を変更できます", "\\100 = $1というレートです"),
        new("画面回転", GameView.VALUE_ORIENTATION, ["自動", "固定"], "本体の向きに合わせて", "画面を回転するか設定します"),
    ];

    const int SettingRow = 22;

    static readonly int SettingHighlight = Graphics.GetColorOfRGB(159, 189, 255);

    public override void Update()
    {
        int direction = UpDown;
        do select_ = Next(select_, direction, settings_.Length);
        while (direction != 0 && select_ == CONFIG_CURRENCY && !HasCurrencies);

        if (!IsLocked(select_) && Sideways is not 0 and var change)
        {
            int choices = select_ is CONFIG_BGM or CONFIG_SE ? Levels : settings_[select_].Choices.Length;
            form_.SetTouchValue(settings_[select_].Kind, StoredValue(select_, (Choice(select_) + change + choices) % choices));
        }
        if (!apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) return;
        apdat_.SaveSystem();
        Pop();
    }

    public override void Draw(Graphics g)
    {
        int[] box = form_.DrawWindow(g, 210, HasCurrencies ? 196 : 174, "設定", 4, 4, 37, 0, WNDFLAG_BOX);
        int left = box[WNDRET_BOX_LEFT], right = box[WNDRET_BOX_RIGHT], bottom = box[WNDRET_BOX_BOTTOM], y = box[WNDRET_BOX_TOP] + 10;
        for (int i = 0; i < settings_.Length; i++)
        {
            if (i == CONFIG_CURRENCY && !HasCurrencies) continue;
            bool isLevel = i is CONFIG_BGM or CONFIG_SE;
            if (i == select_) g.FillRect(left + 9, y - 1, isLevel || !Jp() ? 56 : i == 0 ? 38 : 50, 14, SettingHighlight);
            GameView.AddTouch(g, GameView.ID_KEYDOWN, -120, y - 5, left + 160, SettingRow, Tv(GameView.VALUE_SELECT, i));
            TextLayout.Draw(g, settings_[i].Name, left + 10, y, isLevel ? 40 : 54, 12, ManualColor, 0);
            if (isLevel) DrawLevel(g, i, left, right, y);
            else DrawChoices(g, i, left, right, y);
            y += SettingRow;
        }
        var setting = settings_[select_];
        TextLayout.Draw(g, setting.Help, left + 15, bottom + 4, 180, 13, ManualColor, 0);
        if (select_ == CONFIG_SPEED && !IsLocked(select_)) return;    // nothing stands in its way any more
        TextLayout.Draw(g, setting.Help2, left + 15, bottom + 20, 180, 13, select_ == CONFIG_SPEED ? Graphics.GetColorOfRGB(200, 0, 0) : ManualColor, 0);
    }

    /// <summary>High speed is the reward for a finished game.</summary>
    bool IsLocked(int setting) => setting == CONFIG_SPEED && apdat_.sysSave_.ints[AppData.SYSSAVEI_OPEN_HIGHSPEED] == 0;

    static int StoredValue(int setting, int choice)
    {
        if (setting == CONFIG_ORIENTATION) return choice == 0 ? FollowDevice : SurfaceManager.Arrangement;
        return settings_[setting].Reversed ? 1 - choice : choice;
    }

    int Choice(int setting)
    {
        int stored = form_.GetTouchValue(settings_[setting].Kind, 0);
        if (setting == CONFIG_ORIENTATION) return stored == FollowDevice ? 0 : 1;
        return settings_[setting].Reversed ? 1 - stored : stored;
    }

    /// <summary>A level between two signs, with a bar to drag.</summary>
    void DrawLevel(Graphics g, int setting, int left, int right, int y)
    {
        g.SetColor(ManualColor);
        g.DrawString(Choice(setting), left + 63, y, Graphics.ANCHOR_RIGHT);
        int row = Tv(GameView.VALUE_SELECT, setting);
        GameView.AddTouch(g, GameView.ID_MINUS, left + 40, y - 5, 55, SettingRow, row, TouchOption.Create().ExtendValues(GameView.VALUE_KEY | GameView.KEYID_LEFT));
        GameView.AddTouch(g, GameView.ID_PLUS, right - 35, y - 5, PageSize, SettingRow, row, TouchOption.Create().ExtendValues(GameView.VALUE_KEY | GameView.KEYID_RIGHT));
        int barX = left + 100, width = right - left - 140;
        GameView.AddTouch(g, GameView.ID_TRACKBAR, barX, y - 5, width, SettingRow, settings_[setting].Kind, TouchOption.Drag(barX, y - 5, width, SettingRow, Levels, 1));
    }

    void DrawChoices(Graphics g, int setting, int left, int right, int y)
    {
        const int halfWidth = 27;
        int first = left + 75, last = right - 15, chosen = Choice(setting);
        bool locked = IsLocked(setting);
        for (int i = 0; i < 2; i++)
        {
            int[] half = apdat_.GetEvenlyDivisionArea(first, last, 0, i, 2);
            int middle = (half[0] + half[1]) / 2;
            if (i == chosen) g.FillRect(middle - halfWidth, y - 1, 2 * halfWidth, 14, SettingHighlight);
            bool isOpen = !locked || i != 0;
            int color = isOpen ? ManualColor : Graphics.GetColorOfRGB(128, 128, 128);
            TextLayout.Draw(g, settings_[setting].Choices[i], middle - halfWidth, y, 2 * halfWidth, 12, color, 0, Graphics.ANCHOR_CENTER);
            int from = i == 0 ? left + 40 : half[0] - 2, width = i == 0 ? half[1] + 2 - from : PageSize;
            if (!isOpen)
            {
                GameView.AddTouch(g, GameView.ID_KEYDOWN, from, y - 5, width, SettingRow, Tv(GameView.VALUE_SELECT, setting));    // tells why
                continue;
            }
            GameView.AddTouch(g, GameView.ID_KEYDOWN, from, y - 5, width, SettingRow, Tv(settings_[setting].Kind, StoredValue(setting, i)),
                TouchOption.Create().ExtendValues(Tv(GameView.VALUE_SELECT, setting)));
        }
        if (locked) return;
        int sway = loopCounter_ % 20 / 5;
        var arrows = apdat_.resCom2_.seb[AppData.RESCOM2_SEB_ARROW];
        arrows?.DrawFrame(g, left + 71 - sway, y + 5, apdat_.resCom2_.img, 0, -1);
        arrows?.DrawFrame(g, right - 12 + sway, y + 5, apdat_.resCom2_.img, 1, -1);
    }
}

namespace ruvod.vavoz.ui;

public partial class TextLayout
{
    /// <summary>Letters of one font, colour and style on one line, or one picture among them.</summary>
    public class TextBlock
    {
        internal Font font_ = null!;
        public int color_, blink_, blinkCnt_, borderColor_;
        public string text_ = "";
        public float x_, y_, width_;
        public bool isBold_;

        /// <summary>Its letters in the whole text.</summary>
        internal int start_, end_;

        /// <summary>The picture that stands here instead of letters, as its tag names it: one of the game's, or a controller's button.</summary>
        internal string[]? pictographParam_;
        internal bool isButton_;

        public bool isPictograph_ => pictographParam_ != null && !isButton_;

        /// <summary>What the typewriter counts.</summary>
        public int Length => pictographParam_ != null ? 1 : text_.Length;

        internal int Bottom => (int)(y_ + font_.GetHeight() + 0.9f);

        /// <param name="boxY">Only lines that touch the band from here on …</param>
        /// <param name="boxH">… of this height are shown; −1 shows all.</param>
        /// <returns>How many of the letters still to be shown it took.</returns>
        internal int Draw(Graphics g, float x, float y, float boxY, float boxH, int len, int frame)
        {
            int used = Math.Min(Length, len);
            float top = y + y_;
            bool visible = boxH == -1 || (top + font_.GetHeight() >= boxY && top <= boxY + boxH);
            if (!visible || used == 0) return used;
            if (isPictograph_)
            {
                if (pictographVisible_) DrawPictograph(g, x + x_, top, frame);
                return used;
            }
            if (isButton_)
            {
                if (buttonVisible_) DrawButton(g, x + x_, top);
                return used;
            }
            if (blink_ >= 1 && blinkCnt_ >= blink_) return used;
            g.PushFont(font_);
            g.SetColor(color_);
            string shown = used < text_.Length ? text_[..used] : text_;
            if (isBold_ && (color_ >> 24 & 0xFF) == 255) g.DrawRawBold(shown, x + x_, top, borderColor_);
            else g.DrawRaw(shown, x + x_, top, Graphics.ANCHOR_LEFT | Graphics.ANCHOR_TOP);
            g.PopFont();
            return used;
        }

        void DrawPictograph(Graphics g, float x, float y, int frame)
        {
            if (GetPictograph(pictographParam_![0]) is not { } picture) return;
            float scale = font_.GetHeight() / PictographFontSize;
            int shown = Parameter(1, picture.Frame), wait = Math.Max(1, Parameter(2, picture.Wait));
            if (shown < 0) shown = frame / wait % Math.Max(1, picture.Seb.maxFrame_);
            y += scale * (Parameter(4, picture.Y) + (Language.IsJapaneseStyleCalendar() ? 0 : 1));
            x += scale * Parameter(3, picture.X);
            scale *= picture.Scale / 100f;
            if (picture.EnableColor) g.PushBlendMode(Graphics.BLEND_LIGHT, g.GetColor());
            g.BeginLocalCoordination(x, y);
            g.PushMatrix(Matrix.ScaleTemporary(scale, scale, 0, 0));
            g.PushMatrix(picture.Transform);
            picture.Seb.Draw(g, 0, 0, shown, -1);
            g.PopMatrix();
            g.PopMatrix();
            g.EndLocalCoordination();
            if (picture.EnableColor) g.PopBlendMode();
        }

        /// <summary>The screen doesn't show this button as its own, so it doesn't change what the button does.</summary>
        void DrawButton(Graphics g, float x, float y)
        {
            const float share = 0.25f;
            float size = font_.GetHeight(), scale = size / PictographFontSize * share;
            bool tells = Dovezudu.AutoCancelJoystick;
            g.BeginLocalCoordination(x + size / 2 + 1, y + size / 2);
            g.PushMatrix(Matrix.ScaleTemporary(scale, scale, 0, 0));
            try
            {
                Dovezudu.AutoCancelJoystick = false;
                Dovezudu.DrawButtons(g, 0, 0, Parameter(0, 0), Parameter(1, 0), true, force: true);
            }
            finally
            {
                Dovezudu.AutoCancelJoystick = tells;
                g.PopMatrix();
                g.EndLocalCoordination();
            }
        }

        /// <summary>A number of the tag; "∞" is −1.</summary>
        internal int Parameter(int index, int otherwise) =>
            pictographParam_!.Length <= index || pictographParam_[index] == "" ? otherwise
            : pictographParam_[index] == "∞" ? -1 : Number(pictographParam_[index]);
    }
}

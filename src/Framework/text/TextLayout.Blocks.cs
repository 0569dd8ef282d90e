using System.Globalization;

namespace ruvod.vavoz.ui;

// From text to blocks. One pass reads letters and tags, breaks lines and places each line when it is full.
public partial class TextLayout
{
    /// <summary>A tag further from its ">" than this is none, and its "&lt;" isn't shown.</summary>
    const int LongestTag = 32;

    static readonly string[] TAG = ["<co=", "</co>", "<si=", "</si>", "<st=", "</st>", "<bl=", "</bl>", "<po=", "<pic=", "<bo=", "</bo>", "<btn=", "<ff>"];

    void MakeTextBlocks()
    {
        using var sample = Profiler.Sample("makeTextBlocks");
        overArea_ = false;
        textWidth_ = 0;
        textBlocks_ = text_ == "" ? [] : new Pass(this).Run();
        if (width_ == -1 || autoScale_) return;
        foreach (var block in textBlocks_)
            overArea_ |= block.x_ + block.width_ > width_ || (height_ != -1 && block.y_ + block.font_.GetHeight() > height_);
    }

    internal static int Number(string value) => int.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;

    /// <summary>"0070FF" or "0,112,255"; parts at the end may be missing.</summary>
    static int Color(string value)
    {
        if (int.TryParse(value, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out int color)) return color | Graphics.BLACK;
        var parts = value.Split(',', StringSplitOptions.TrimEntries);
        for (int i = 0; i < Math.Min(3, parts.Length); i++) color |= Number(parts[i]) << (16 - 8 * i);
        return color | Graphics.BLACK;
    }

    /// <summary>The state of one run through the text.</summary>
    sealed class Pass
    {
        readonly TextLayout layout_;
        readonly Font base_, working_;
        readonly string text_;
        readonly List<TextBlock> blocks_ = [];
        readonly bool words_;
        int color_, blink_, border_, horizontal_, vertical_, lineHeight_, lineStart_;
        bool bold_, pageFeed_, wordStart_ = true;
        float penX_, penY_, hanging_;
        TextBlock? block_;

        public Pass(TextLayout layout)
        {
            layout_ = layout;
            base_ = new(layout.font_);
            if (layout.localizeFontEnable_ && base_.IsNeedLocalizeScale()) base_.SetSize(base_.GetLocalizeScale(), true);
            if (layout.requestFontSize_ == -1) layout.requestFontSize_ = base_.GetHeight();
            working_ = new(base_);
            text_ = Language.UnicodeToChanakya((Language.TranslateText(layout.text_, true) ?? "").Replace("<br>", "\n").Replace("\r", ""));
            words_ = !Language.IsJapaneseStyleTextLayout() && layout.multiLine_ && text_.Contains(' ');
            color_ = layout.color_;
            horizontal_ = layout.anchor_ & (Graphics.ANCHOR_LEFT | Graphics.ANCHOR_CENTER | Graphics.ANCHOR_RIGHT);
            vertical_ = layout.anchor_ & (Graphics.ANCHOR_TOP | Graphics.ANCHOR_MIDDLE | Graphics.ANCHOR_BOTTOM);
            lineHeight_ = base_.GetHeight();
        }

        public TextBlock[] Run()
        {
            for (int i = 0; i < text_.Length;)
            {
                if (text_[i] == '<' && text_.IndexOf('>', i) is >= 0 and var end)
                {
                    if (end - i > LongestTag)
                    {
                        block_ = null;    // what stands before it and behind it isn't one piece
                        i++;
                        continue;
                    }
                    if (Tag(text_[i..(end + 1)], end + 1))
                    {
                        i = end + 1;
                        continue;
                    }
                }
                i += Character(i);
            }
            if (blocks_.Count > lineStart_)
            {
                PlaceLine();
                penY_ += lineHeight_;
            }
            FinishBlocks();
            return [.. blocks_];
        }

        /// <summary>Applies a tag; false for what isn't one and is shown as it stands.</summary>
        /// <param name="next">Where the text goes on.</param>
        bool Tag(string tag, int next)
        {
            int index = Array.FindIndex(TAG, known => known[^1] == '=' ? tag.StartsWith(known, StringComparison.Ordinal) : tag == known);
            if (index < 0) return false;
            block_ = null;
            string value = tag[(tag.IndexOf('=') + 1)..^1];
            switch (TAG[index])
            {
                case "<co=": color_ = Color(value); break;
                case "</co>": color_ = layout_.color_; break;
                case "<si=": Size(Number(value), true); break;
                case "</si>": Size(base_.size_, base_.usePreset_); break;
                case "<st=": working_.SetStyle(Number(value)); break;
                case "</st>": working_.SetStyle(base_.GetStyle()); break;
                case "<bl=": blink_ = Number(value); break;
                case "</bl>": blink_ = 0; break;
                case "<po=": Align(value); break;
                case "<pic=": Picture(value.Split(',', StringSplitOptions.TrimEntries), next); break;
                case "<bo=": (border_, bold_) = (Color(value), true); break;
                case "</bo>": bold_ = false; break;
                case "<ff>": pageFeed_ = true; break;
                case "<btn=": Button(value.Split(',', StringSplitOptions.TrimEntries), next); break;
            }
            return true;
        }

        void Size(int size, bool preset)
        {
            working_.SetSize(size, preset);
            lineHeight_ = Math.Max(lineHeight_, working_.GetHeight());
        }

        void Align(string letters)
        {
            penY_ = 0;
            foreach (var (letter, anchor) in new[] { ('l', Graphics.ANCHOR_LEFT), ('c', Graphics.ANCHOR_CENTER), ('r', Graphics.ANCHOR_RIGHT) })
                if (letters.Contains(letter)) horizontal_ = anchor;
            foreach (var (letter, anchor) in new[] { ('t', Graphics.ANCHOR_TOP), ('m', Graphics.ANCHOR_MIDDLE), ('b', Graphics.ANCHOR_BOTTOM) })
                if (letters.Contains(letter)) vertical_ = anchor;
        }

        void Picture(string[] parameters, int next)
        {
            var block = NewBlock();
            block.pictographParam_ = parameters;
            float width = 0;
            if (GetPictograph(parameters[0]) is { } picture)
            {
                int frame = block.Parameter(1, picture.Frame);
                var r = frame < 0 ? picture.Seb.GetBRect() : picture.Seb.GetBRect(Math.Min(frame, picture.Seb.maxFrame_ - 1));
                float right = r.X + r.Width, bottom = r.Y + r.Height;
                picture.Transform.MapPoints(ref right, ref bottom);
                int own = picture.Margin + block.Parameter(3, picture.X) + (int)(right + 0.9f);
                width = (int)(0.01f + working_.GetHeight() / PictographFontSize * (own * picture.Scale / 100));
            }
            Place(block, width, next);
        }

        /// <summary>A little wider than high.</summary>
        void Button(string[] parameters, int next)
        {
            var block = NewBlock();
            (block.pictographParam_, block.isButton_) = (parameters, true);
            Place(block, working_.GetHeight() + 2, next);
        }

        /// <summary>What stands for a letter goes to the next line together with the word behind it.</summary>
        void Place(TextBlock block, float width, int next)
        {
            if (penX_ > 0 && Overflows(words_ && wordStart_ ? width + WordWidth(next) : width)) BreakLine();
            blocks_.Add(block);
            block.width_ = width;
            Advance(width);
            wordStart_ = false;
        }

        TextBlock NewBlock() => new()
        {
            font_ = new(working_), color_ = color_, blink_ = blink_, borderColor_ = border_, isBold_ = bold_,
        };

        bool Overflows(float width) => layout_.multiLine_ && layout_.width_ != -1 && penX_ + hanging_ + width > layout_.width_ + 0.001f;

        void Advance(float width)
        {
            penX_ += width;
            layout_.textWidth_ = Math.Max(layout_.textWidth_, penX_);
        }

        /// <summary>Takes one letter, and answers its length.</summary>
        int Character(int i)
        {
            char c = text_[i];
            int length = char.IsHighSurrogate(c) && i + 1 < text_.Length ? 2 : 1;
            if (c == '\n')
            {
                BreakLine();
                return length;
            }
            float width = working_.RawWidth(text_.AsSpan(i, length));
            bool space = c == ' ' && !Language.IsJapaneseStyleTextLayout();
            if (Overflows(width))
            {
                if (layout_.format_ && c is ('、' or '。')) (hanging_, width) = (hanging_ + width, 0);
                else
                {
                    BreakLine();
                    if (space || c == ' ' && layout_.keepsWhole_) return length;
                }
            }
            else if (penX_ > 0 && (words_ ? wordStart_ && !space && Overflows(WordWidth(i)) : layout_.keepsWhole_ && Overflows(WholeWidth(i)))) BreakLine();
            wordStart_ = space;
            if (block_ == null)
            {
                blocks_.Add(block_ = NewBlock());
                block_.start_ = i;
            }
            block_.end_ = i + length;
            block_.width_ += width;
            Advance(width);
            return length;
        }

        /// <summary>Of what begins here and isn't torn: a name in Latin letters, a number, or an opening bracket with the letter behind it.</summary>
        float WholeWidth(int i)
        {
            int end = i;
            if (text_[i] is '「' or '『' or '（') end = Math.Min(i + 2, text_.Length);
            else if (i == 0 || !HoldsOn(text_[i - 1]))
                while (end < text_.Length && HoldsOn(text_[end])) end++;
            return working_.RawWidth(text_.AsSpan(i, end - i));

            static bool HoldsOn(char c) => char.IsAsciiLetterOrDigit(c) || c is '$' or ',' or '.';
        }

        /// <summary>Up to the next blank or line end, without what tags add.</summary>
        float WordWidth(int i)
        {
            float width = 0;
            int from = i;
            for (; i < text_.Length && text_[i] is not (' ' or '\n'); i++)
            {
                if (text_[i] != '<' || text_.IndexOf('>', i) is not (>= 0 and var end)) continue;
                width += working_.RawWidth(text_.AsSpan(from, i - from));
                (i, from) = (end, end + 1);
            }
            return from < i ? width + working_.RawWidth(text_.AsSpan(from, i - from)) : width;
        }

        void BreakLine()
        {
            PlaceLine();
            int step = layout_.lineSpace_ + lineHeight_;
            if (pageFeed_ && !layout_.autoScale_ && layout_.height_ + layout_.lineSpace_ >= step)
            {
                // On to the line before the next page's first.
                int lines = (int)((layout_.height_ + layout_.lineSpace_) / step), line = (int)(penY_ / step + 0.1f);
                penY_ += step * ((lines - line % lines) % lines - 1);
            }
            penY_ += step;
            penX_ = hanging_ = 0;
            lineHeight_ = working_.GetHeight();
            lineStart_ = blocks_.Count;
            (block_, pageFeed_, wordStart_) = (null, false, true);
        }

        void PlaceLine()
        {
            float box = layout_.width_ == -1 ? 0 : layout_.width_;
            float x = horizontal_ == Graphics.ANCHOR_RIGHT ? box - penX_ : horizontal_ == Graphics.ANCHOR_CENTER ? (box - penX_) / 2 : 0;
            for (int i = lineStart_; i < blocks_.Count; i++)
            {
                var block = blocks_[i];
                (block.x_, block.y_) = (x, penY_ + (lineHeight_ - block.font_.GetHeight()) / 2);
                x += block.width_;
            }
        }

        /// <summary>A text higher than its box begins at the box's top.</summary>
        void FinishBlocks()
        {
            float box = layout_.height_ == -1 ? 0 : layout_.height_;
            float y = vertical_ == Graphics.ANCHOR_MIDDLE ? (box - penY_) / 2 : vertical_ == Graphics.ANCHOR_BOTTOM ? box - penY_ : 0;
            if (layout_.height_ != -1) y = Math.Max(0, y);
            foreach (var block in blocks_) (block.y_, block.text_) = (block.y_ + y, text_[block.start_..block.end_]);
        }
    }
}

namespace ruvod.vavoz.ui;

// The typewriter: how much of the text is there already.
public partial class TextLayout
{
    /// <summary>The typewriter's clock: its speed counts thousandths of a letter in each of these.</summary>
    const int StepMs = 50, Letter = 1000;

    long? beginTime_;
    int timeOffset_, lastAppFrame_;

    static long Now => Machine.Current.Clock.ElapsedMs;

    public void Frame()
    {
        beginTime_ ??= Now - StepMs;
        int frame = IApplication.TotalFrames;
        if (frame == lastAppFrame_) timeOffset_ += StepMs;    // called again in the same frame: the game runs fast
        lastAppFrame_ = frame;
        pos_ = (int)Math.Clamp((Now + timeOffset_ - beginTime_.Value) * speed_ / StepMs, 0, (long)length_ * Letter);
        foreach (var block in textBlocks_)
            if (block.blink_ >= 1) block.blinkCnt_ = (block.blinkCnt_ + 1) % (2 * block.blink_);
    }

    /// <summary>Shows all of it.</summary>
    public void Flush()
    {
        pos_ = length_ * Letter;
        beginTime_ = Now - ((long)pos_ * StepMs + speed_ - 1) / speed_;
    }

    public bool IsEnd() => pos_ >= length_ * Letter;

    public void Reset() => (lastAppFrame_, pos_, beginTime_, timeOffset_) = (-1, 0, null, 0);

    /// <summary>The bottom of the lowest line that typing has reached.</summary>
    public int GetNextHeight()
    {
        long elapsed = Now - beginTime_ ?? StepMs;
        long shown = Math.Clamp(elapsed * speed_ / StepMs, 0, (long)length_ * Letter) / Letter;
        int height = 0;
        foreach (var block in textBlocks_)
        {
            if (shown < 1) break;
            shown -= block.text_.Length;
            if (block.text_ != "") height = Math.Max(height, (int)(block.y_ + block.font_.GetHeight()));
        }
        return height;
    }

    /// <summary>The width of what is typed so far.</summary>
    public int StringWidth()
    {
        if (textBlocks_.Length == 0) return 0;
        int left = pos_ / Letter;
        float begin = textBlocks_[0].x_, end = begin;
        foreach (var block in textBlocks_)
        {
            if (left < 1) break;
            int used = Math.Min(left, block.Length);
            left -= used;
            end = block.x_ + (used == block.Length ? block.width_ : block.font_.RawWidth(block.text_.AsSpan(0, used)));
        }
        return (int)(end - begin);
    }
}

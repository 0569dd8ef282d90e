namespace form;

// How many steps a frame runs. A computer that can't keep up with 20 frames a second runs two in some of them.
public partial class TestForm
{
    const int MeasureMs = 1000, FullRate = 20, SmoothRate = 18, HalfRate = 12, SkipRate = 15;

    /// <summary>Frames in each of the last seconds; 0 for those without a measure.</summary>
    readonly int[] fpsAve_ = new int[5];
    int fpsAveFocus_, fpsCount_, frameSkipCount_;
    long nextTime_;

    /// <summary>Average of the frames a second, and whether that is slow.</summary>
    public int aveFps_;
    public new bool frameSkip_;

    /// <summary>Factors of the steps, used in turn.</summary>
    public int[] frameSkipList_ = [1];

    internal int StepsOfFrame()
    {
        if (continuousUpdate_ == 0)
        {
            // Nobody counted frames while a page was open: a window that holds only those before it would look like a slow computer.
            InitFpsBoost();
            touch_.cursorPlaced_ = false;
        }
        bool isFast = Save[AppData.SAVEI_GAME_SPEED] == 1 && state_ == STATE_MAIN && !PlayerData.GetInstance().ShowsTotal;    // it has to be read
        int steps = isFast ? 2 : 1;
        CheckFpsBoost();
        steps = GameTools.Current?.Steps(steps) ?? steps;
        return steps > 2 ? steps : steps * GetFpsSkipNum();
    }

    public int GetFpsSkipNum()
    {
        frameSkipCount_ = (frameSkipCount_ + 1) % frameSkipList_.Length;
        return frameSkipList_[frameSkipCount_];
    }

    /// <summary>Measures anew. The factors hold until there is a result.</summary>
    public void InitFpsBoost()
    {
        Array.Clear(fpsAve_);
        fpsAveFocus_ = fpsCount_ = aveFps_ = 0;
        nextTime_ = 0;
        frameSkip_ = false;
    }

    /// <summary>Counts a frame; once a second it decides how many steps the next ones run.</summary>
    public bool CheckFpsBoost()
    {
        long now = JSystem.CurrentTimeMillis();
        if (now <= nextTime_)
        {
            fpsCount_++;
            return frameSkip_;
        }
        nextTime_ = now + MeasureMs;
        fpsAve_[fpsAveFocus_] = fpsCount_;
        fpsAveFocus_ = (fpsAveFocus_ + 1) % fpsAve_.Length;
        fpsCount_ = 1;

        int sum = 1, measures = 0;
        foreach (int frames in fpsAve_)
        {
            if (frames <= 0) continue;
            sum += frames;
            measures++;
        }
        if (measures == 0) return frameSkip_ = false;
        SetRate(sum / measures);
        return frameSkip_;
    }

    void SetRate(int rate)
    {
        aveFps_ = rate;
        frameSkip_ = rate < SkipRate;
        if (rate > HalfRate) frameSkipCount_ = 0;
        frameSkipList_ = rate >= SmoothRate ? [1] : rate <= HalfRate ? [2] : Mixed(rate);
    }

    /// <summary>The missing steps, spread at random over a second.</summary>
    static int[] Mixed(int rate)
    {
        int[] list = new int[rate];
        for (int i = 0; i < rate; i++) list[i] = i < (FullRate - rate) / 2 ? 2 : 1;
        Random.Shared.Shuffle(list);
        return list;
    }
}

namespace ruvod.vavoz.ui;

// A short piece over the music, which is silent meanwhile and comes back a moment later.
public partial class SoundPlayer
{
    enum JingleState { None, Play, End }

    const int PauseMs = 1000, NoVolume = -1;

    JingleState jingleState_;
    SoundBase? jingle_;
    long jingleEndTime_;
    int jingleBgmVolume_ = NoVolume;
    bool playJingleNow_;

    /// <summary>Null ends the one that plays.</summary>
    public void PlayJingle(SoundBase? sound)
    {
        playJingleNow_ = true;
        try
        {
            if (sound == null) EndJingle();
            else
            {
                if (jingleBgmVolume_ == NoVolume) jingleBgmVolume_ = GetVolume(TYPE_BGM);
                (jingle_, jingleState_) = (sound, JingleState.Play);
                SetVolume(TYPE_BGM, 0);
                Play(sound);
            }
        }
        finally
        {
            playJingleNow_ = false;
        }
    }

    void EndJingle()
    {
        Stop(jingle_);
        if (jingleBgmVolume_ != NoVolume) SetVolume(TYPE_BGM, jingleBgmVolume_);
        (jingle_, jingleBgmVolume_, jingleState_) = (null, NoVolume, JingleState.None);
    }

    /// <summary>Who changes the music's volume during a jingle means it to stay.</summary>
    void ForgetVolume()
    {
        if (!playJingleNow_) jingleBgmVolume_ = NoVolume;
    }

    /// <summary>Once an update.</summary>
    public void UpdateJingle()
    {
        if (jingleState_ == JingleState.Play && jingle_?.GetState() != SoundBase.PLAYING)
            (jingle_, jingleEndTime_, jingleState_) = (null, JSystem.CurrentTimeMillis(), JingleState.End);
        else if (jingleState_ == JingleState.End && JSystem.CurrentTimeMillis() - jingleEndTime_ >= PauseMs) PlayJingle(null);
    }
}

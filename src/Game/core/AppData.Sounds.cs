namespace main;

public partial class AppData
{
    public const int
        RESSOUND_SND_SE_KANASHIMI = 0,
        RESSOUND_SND_SE_LEVELUP = 1,
        RESSOUND_SND_BGM_MAIN_DOWN = 2,
        RESSOUND_SND_BGM_MAIN_NORMAL = 3,
        RESSOUND_SND_BGM_MAIN_UPPER = 4,
        RESSOUND_SND_BGM_TITLE_MAE = 5,
        RESSOUND_SND_BGM_TITLE_USHIRO = 6,
        RESSOUND_SND_SE_YOROKOBI = 7,
        RESSOUND_SND_SE_TITLE_MAE = 8,
        RESSOUND_SND_SE_00_KIRAN1 = 9,
        RESSOUND_SND_SE_03_SALE = 10,
        RESSOUND_SND_SE_06_POPUP = 11,
        RESSOUND_SND_SE_09_BUILD = 12;

    /// <summary>Tracks that play for ever, and sounds that play once.</summary>
    public static readonly int[]
        BGM = [RESSOUND_SND_BGM_MAIN_DOWN, RESSOUND_SND_BGM_MAIN_NORMAL, RESSOUND_SND_BGM_MAIN_UPPER, RESSOUND_SND_BGM_TITLE_USHIRO],
        SE =
        [
            RESSOUND_SND_BGM_TITLE_MAE, RESSOUND_SND_SE_KANASHIMI, RESSOUND_SND_SE_LEVELUP, RESSOUND_SND_SE_YOROKOBI,
            RESSOUND_SND_SE_00_KIRAN1, RESSOUND_SND_SE_03_SALE, RESSOUND_SND_SE_09_BUILD,
        ];

    /// <summary>Jingles for which the music falls silent.</summary>
    public static readonly int[] SE_YOROKOBI =
        [RESSOUND_SND_SE_KANASHIMI, RESSOUND_SND_SE_LEVELUP, RESSOUND_SND_SE_YOROKOBI, RESSOUND_SND_SE_TITLE_MAE];

    /// <summary>The highest level of the settings is 5.</summary>
    public const int VolumePerLevel = SoundPlayer.MAX_VOLUME / 5;
    const int JingleWait = 20;

    bool HasSoundEffects => sysSave_.ints[SYSSAVEI_SE_LEVEL] != 0;

    SoundBase? GetSound(int sound) => (uint)sound < (uint)resSound_.sound.Length ? resSound_.sound[sound] : null;

    public void PlayBgm(int bgm)
    {
        if (GetSound(bgm)?.GetState() == SoundBase.PLAYING) return;
        var player = SoundPlayer.GetInstance();
        foreach (int track in BGM)
            if (GetSound(track) is { } other && other.GetState() == SoundBase.PLAYING) player.Stop(other);
        player.Play(GetSound(bgm));
    }

    public void StopAllBgm() => SoundPlayer.GetInstance().StopAll();
    public void StopSe(int se) => SoundPlayer.GetInstance().Stop(GetSound(se));

    public void PlaySe(int se)
    {
        if (HasSoundEffects) SoundPlayer.GetInstance().Play(GetSound(se));
    }

    /// <summary>
    /// Silences the music for a jingle that a page plays a few frames later; the page calls <see cref="SetBgmVolume"/>
    /// when it is over.
    /// </summary>
    public void PriPlaySe_downBgmVolume(int se)
    {
        if (HasSoundEffects && SE_YOROKOBI.Contains(se)) SoundPlayer.GetInstance().SetVolume(SoundPlayer.TYPE_BGM, 0);
    }

    public void SetBgmVolume() =>
        SoundPlayer.GetInstance().SetVolume(SoundPlayer.TYPE_BGM, sysSave_.ints[SYSSAVEI_BGM_LEVEL] * VolumePerLevel);

    /// <summary>The music is silent until a moment after the jingle, even when the jingle isn't heard.</summary>
    public void PlayJingle(int jingle)
    {
        Main.SetJingle(GetSound(jingle), JingleWait);
        PlaySe(jingle);
    }
}

using System.Globalization;

namespace form;

// Touch values that mean the same on every screen: a click of a key, and the settings, which work at once. They are
// written to the disk with the next save.
public partial class MyFormBase
{
    public override int GetTouchValue(int type, int index)
    {
        if (KindOf(type) == GameView.VALUE_KEY) return 0;
        return FindSetting(type) is var (ints, place) ? ints[place] : Unknown("getTouchValue", type);
    }

    public override void SetTouchValue(int type, int value)
    {
        if (KindOf(type) == GameView.VALUE_KEY)
        {
            canvas_.KeyClick(1 << (value & 31));
            return;
        }
        if (FindSetting(type) is not var (ints, place))
        {
            Unknown("setTouchValue", type);
            return;
        }
        bool changed = ints[place] != value;
        ints[place] = value;
        switch (KindOf(type))
        {
            case GameView.VALUE_BGM_VOLUME when changed:
                SetVolume(SoundPlayer.TYPE_BGM, value);
                break;
            case GameView.VALUE_SE_VOLUME when changed:
                SetVolume(SoundPlayer.TYPE_SE, value);
                apdat_.PlaySe(AppData.RESSOUND_SND_SE_00_KIRAN1);    // lets the player hear it
                break;
            case GameView.VALUE_CURRENCY:
                formMan_.DrawAllForms();
                break;
        }
    }

    /// <summary>Where a setting is kept: sound, money and window hold for all games, the others for the one that is played.</summary>
    (int[] Ints, int Place)? FindSetting(int type) => KindOf(type) switch
    {
        GameView.VALUE_QUALITY => (apdat_.save_.ints!, AppData.SAVEI_QUALITY),
        GameView.VALUE_GAMESPEED => (apdat_.save_.ints!, AppData.SAVEI_GAME_SPEED),
        GameView.VALUE_BGM_VOLUME => (apdat_.sysSave_.ints!, AppData.SYSSAVEI_BGM_LEVEL),
        GameView.VALUE_SE_VOLUME => (apdat_.sysSave_.ints!, AppData.SYSSAVEI_SE_LEVEL),
        GameView.VALUE_CURRENCY => (apdat_.sysSave_.ints!, AppData.SYSSAVEI_CURRENCY),
        GameView.VALUE_ORIENTATION => (apdat_.sysSave_.ints!, AppData.SYSSAVEI_SCREEN_ORIENTATION),
        _ => null,
    };

    static void SetVolume(int port, int level)
    {
        var player = SoundPlayer.GetInstance();
        player.SetVolume(port, level * AppData.VolumePerLevel);
        player.SetMute(port, level == 0);
        player.ReflectVolumeAndMute();
    }

    /// <summary>A screen forgot to answer a kind of its own: developers hear of it, players don't.</summary>
    static int Unknown(string operation, int type) => Config.PRINT
        ? throw new ArgumentException($"{operation}() : not found value type ({KindOf(type).ToString(CultureInfo.InvariantCulture)})")
        : 0;
}

using System.Text;

namespace Brenquist.Framework.Tests.text;

public sealed class LanguageConfigTests : IDisposable
{
    const string Order = "[language settings]\ncode=fr\npriority=1\ncode=zh!\ncode=de\npriority=1\n";
    const LanguageConfig.Flag Free = LanguageConfig.Flag.Switch | LanguageConfig.Flag.Create;

    readonly host.Program program = new host.Program().Begin();
    readonly int language = Config.LANGUAGE;

    public void Dispose()
    {
        Config.LANGUAGE = language;
        program.Dispose();
    }

    [Theory]
    [InlineData("", "fr", 0, Free)]
    [InlineData("; nothing\r\n\r\n  \n[config]\nversion=", "ja-JP", 200, Free)]
    [InlineData("", "en-GB", 100, Free)]
    [InlineData(Order, "FR-CA", 103, Free)]
    [InlineData(Order, "zh-TW", 1, LanguageConfig.Flag.Disable)]
    [InlineData(Order, "de", 101, Free)]
    [InlineData(Order + "flag = switch | disable\n", "de", 101, LanguageConfig.Flag.Switch | LanguageConfig.Flag.Disable)]
    [InlineData(Order + "[LANGUAGE SETTINGS mu]\nFlag=create\n", "de", 101, LanguageConfig.Flag.Create)]
    [InlineData(Order + "[language settings.en]\nno pair\ncode=fr\n[language settings]\ncode=fr", "fr", 103, Free)]
    [InlineData("[global settings]\nflag=switch\n[global settings en]\nflag=create", "fr", 0, LanguageConfig.Flag.Switch)]
    [InlineData("[language settings]\ncode=fr!\nflag=switch\ncode=fr\npriority=", "fr", -99, Free)]
    [InlineData("[language settings]\ncode=en ; English", "en", 100, Free)]
    public void SettingsAreFoundForALanguage(string file, string code, int priority, LanguageConfig.Flag flag)
    {
        var config = new LanguageConfig();
        config.Load(Encoding.UTF8.GetBytes(file));
        config.enable_ = true;
        var settings = config.GetLanguageSettings(code);
        Assert.Equal((priority, flag), (settings.priority_, settings.flag_));
    }

    [Theory]
    [InlineData("[config]\nversion=two", "2:version=two")]
    [InlineData("[config]\n\n\r\n\tno\tpair ", "3:no pair")]
    [InlineData("[language settings]\nflag=switch", "2:")]
    [InlineData("[language settings]\ncode=fr\nflag=switch,create", "3:")]
    public void ADamagedLineIsNamed(string file, string message) =>
        Assert.Contains("Failed to load language setting.\r\n" + message, Assert.Throws<FormatException>(() => new LanguageConfig().Load(Encoding.UTF8.GetBytes(file))).Message);

    [Theory]
    [InlineData(Language.JAPANESE, true, "ja", 200, default(LanguageConfig.Flag))]
    [InlineData(Language.JAPANESE, true, "en", 0, LanguageConfig.Flag.Disable)]
    [InlineData(Language.ENGLISH, true, "ja", 100, Free)]
    [InlineData(Language.ENGLISH, false, "en", 0, default(LanguageConfig.Flag))]
    [InlineData(Language.ENGLISH, false, "ja", 0, LanguageConfig.Flag.Disable)]
    [InlineData(-1, false, "ja", 200, default(LanguageConfig.Flag))]
    [InlineData(-1, false, "en", 0, LanguageConfig.Flag.Disable)]
    public void EachBuildHasItsDefaults(int build, bool packs, string code, int priority, LanguageConfig.Flag flag)
    {
        Config.LANGUAGE = build;
        var settings = new LanguageConfig { enable_ = packs }.GetLanguageSettings(code);
        Assert.Equal((priority, flag), (settings.priority_, settings.flag_));
    }
}

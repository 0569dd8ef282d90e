using System.Reflection;

namespace Brenquist.Framework.Tests.util;

public sealed class ConfigTests : IClassFixture<lang.MachineFixture>, IDisposable
{
    readonly List<(FieldInfo Field, object? Value)> before =
        [.. typeof(Config).GetFields(BindingFlags.Static | BindingFlags.Public).Where(field => !field.IsLiteral).Select(field => (field, field.GetValue(null)))];

    public void Dispose()
    {
        foreach (var (field, value) in before) field.SetValue(null, value);
    }

    class Release : Config
    {
        public static new bool DEBUG = false, LANG_CN_ENABLE = false;
        public static new int APPLI_TYPE = APPLITYPE_IPHONE, PID = 30;
        public static new string APPLI_NAME = "shop";
        public static string UNKNOWN = "";
    }

    class Development : Config
    {
        public static new bool DEBUG = true, LANG_CN_ENABLE = false;
    }

    [Fact]
    public void TheGameReplacesOnlyWhatItDeclares()
    {
        Config.Create(typeof(Release));
        Assert.Equal((false, false, 30), (Config.DEBUG, Config.LANG_CN_ENABLE, Config.PID));
        Assert.True(Config.DEBUG_FAST);
        Assert.Equal(Config.APPLITYPE_ANDROID, Config.APPLI_TYPE);
        Config.Create(typeof(Development));
        Assert.True(Config.LANG_CN_ENABLE);
        Config.Create(null);
        Assert.Equal(30, Config.PID);
    }

    [Fact]
    public void AddressesFollowTheirHosts()
    {
        Config.Create(typeof(Release));
        Config.Init(null);
        Assert.Equal("", Config.URL_SITE + Config.URL_PACKAGE + Config.URL_REVIEW + Config.URL_SP + Config.RUVOD_ACOUNT_SERVER + Config.NUMB_SERVER);
        (Config.HOST_SITE, Config.HOST_PACKAGE, Config.HOST_ACCOUNT) = ("site.example", "site.example/folder", "account.example");
        Config.BUILD_TYPE = Config.BUILDTYPE_AMAZON;
        Config.LANGUAGE = Language.JAPANESE;
        Language.InitStaticFields();
        Config.Init(null);
        Assert.Equal("https://site.example/android/amazon/?pid=30&from=on50", Config.URL_SITE);
        Assert.Equal("https://site.example/folder/gm30/shop.jar", Config.URL_PACKAGE);
        Assert.Equal("https://site.example/folder/gm30/save.php?&pid=30", Config.URL_SP);
        Assert.Equal("https://account.example/web/", Config.RUVOD_ACOUNT_SERVER);
        (Config.HOST_CAMPAIGN, Config.BUILD_TYPE) = ("carrier.example", Config.BUILDTYPE_SUGO);
        Config.Init(null);
        Assert.Equal("https://www.carrier.example/cs/cpsite.html?id=01campaign", Config.URL_SITE);
    }

    [Fact]
    public void AHostedProgramLeavesTheHostsSwitches()
    {
        (Config.DEBUG, Config.ROOT_FOLDER) = (true, "Other/");
        Config.Create(typeof(Release));
        Assert.Equal((true, 30), (Config.DEBUG, Config.PID));
    }

    [Fact]
    public void ValuesInAFileOfThePlayer()
    {
        Assert.Null(Config.GetConfigValue("speed"));
        File.WriteAllText(Path.Combine(IApplication.dataPath_, "config.inf"), "speeds=1\nspeed = a b\n speed =\t20 \r\nspeed=3\n");
        Assert.Equal(("20", null), (Config.GetConfigValue("speed"), Config.GetConfigValue("none")));
    }
}

using ruvod.vavoz.analytics;

namespace Brenquist.Framework.Tests.online;

public class AccountTests
{
    [Fact]
    public void ThePlayerLinksAnAccountInTheBrowser()
    {
        using var program = new OnlineProgram();
        string? opened = null;
        Machine.Current.Device.Opening = address =>
        {
            opened = address;
            return true;
        };
        string key = RuvodAccount.Key;
        Assert.Matches("^[0-9a-f]{12}$", key);
        Assert.Equal(key, RuvodAccount.Key);
        Assert.True(program.Work(RuvodAccount.OpenLoginPage));
        Assert.Equal("obj1", RuvodAccount.UserObjectId);
        Assert.Contains("html/login.html?keyword1=", opened);
        Assert.Contains("ブラウザで手続き", program.Host.Asked[^1].Text);

        Machine.Current.Device.Opening = _ => false;
        Assert.Throws<RuvodException>(() => program.Work(RuvodAccount.OpenLoginPage));
        program.Server.Add("getEncKeyOpenSSL.php", "", "");
        Assert.Contains("(E101)", Assert.Throws<RuvodException>(() => program.Work(RuvodAccount.OpenLoginPage)).DisplayMessage);
        Assert.False(RuvodAccount.IsOpendLoginPage);
    }

    [Fact]
    public void WhatCantBeAnAccountsIdIsNotKept()
    {
        using var program = new OnlineProgram();
        program.Work(RuvodAccount.FetchUserObjectId);
        program.Server.Add("getUsrObjId.php", "", new string('9', 1 << 20));
        program.Work(RuvodAccount.FetchUserObjectId);
        Assert.Equal("obj1", RuvodAccount.UserObjectId);
    }

    [Fact]
    public void PageViewsWaitUntilTheyAreSent()
    {
        using var program = new OnlineProgram();
        bool editor = Config.VAVOZ_EDITOR;
        try
        {
            Config.VAVOZ_EDITOR = false;
            AnalyticsTracker.TrackPageView(true, "X-1", "a", "b c");
            Assert.Contains("&dp=%2Fbrenquist%2Fa%2Fb%20c&z=", PlayerPrefs.GetString("_AnalyticsTracker"));
            AnalyticsTracker.TrackPageView(true, "", "nobody counts this");
            AnalyticsTracker.DispatchPageView();
            program.Host.Until(() => PlayerPrefs.GetString("_AnalyticsTracker") == "1");
            Assert.Equal("X-1", program.Server.Log.Single(request => request.File == "collect").Query["tid"]);
        }
        finally
        {
            Config.VAVOZ_EDITOR = editor;
        }
    }
}

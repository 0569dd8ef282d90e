using analytics;
using system.notification;
using system.tapjoy;

namespace Brenquist.Game.Tests.services;

public class NewsTests
{
    sealed class Notices : MyNotify
    {
        public void Receive() => OnReceiveValue();
    }

    static string Seen(NewsForm news) => news.isNewsActive() ? string.Join(' ', news.GetIntroList().Concat(news.GetUrlList())) : "nothing";

    [Fact]
    public void NewsStayWhenTheServerIsAway()
    {
        using var game = new OnlineGame();
        game.StartService();
        var news = NewsForm.GetInstance();
        game.Work(news.GetNewsData);
        const string first = "Intro https://example.org/";
        Assert.Equal(first, Seen(news));
        int pictures = game.Server.Log.Count(request => request.File == "getImgData.php");

        game.Server.Add("getNews.php", "", Server.Replies.Refused(9, "closed"));
        game.Work(news.GetNewsData);
        Assert.Equal(first, Seen(news));
        Assert.Equal(pictures, game.Server.Log.Count(request => request.File == "getImgData.php"));

        // A picture's name from outside leads to no other file, and an entry without picture isn't shown.
        game.Server.Add("getNews.php", "", Server.Replies.Ok("../records#a#b#c"));
        game.Work(news.GetNewsData);
        Assert.Equal("nothing", Seen(news));
        game.Server.Add("getNews.php", "", Server.Replies.Ok("half an entry"));
        game.Work(news.GetNewsData);
        Assert.Equal(first, Seen(news));
    }

    [Fact]
    public void WhatComesWithANoticeIsDropped()
    {
        using var program = new GameProgram();
        Machine.Current.Preferences.Set("_notification_data", "a\nb\nc");
        var notices = new Notices();
        Assert.Equal(3, notices.GetValuesNum());
        notices.Receive();
        Assert.Equal((0, ""), (notices.GetValuesNum(), Machine.Current.Preferences.GetText("_notification_data")));
    }

    [Fact]
    public void ABalanceIsStoredAndNeverNegative()
    {
        using var program = new GameProgram();
        var offers = MyTapjoy.GetInstance();
        Assert.Same(offers, MyTapjoy.GetInstance());
        offers.Init();
        offers.AddBalance(7);
        offers.SubBalance(3);
        Assert.Equal((4, 4), (offers.GetBalance(), PlayerPrefs.GetInt("_Tapjoy")));
        offers.SubBalance(9);
        PlayerPrefs.SetInt("_Tapjoy", 5);
        offers.Init();    // read only once
        Assert.Equal((0, false), (offers.GetBalance(), offers.ShowOffers()));
    }

    [Fact]
    public void AReferrerIsOwedUntilItIsSent()
    {
        using var game = new OnlineGame();
        Config.ANALYTICS_ID_REFERRER = "R-1";
        try
        {
            game.Server.Add("collect", "", _ => new Server.Reply([], Status: 500));
            AnalyticsSender.OnReceiveReferrer(null);
            game.Until(() => AnalyticsSender.LoadInstallReferrer() == "no_referrer");
            Assert.False(game.Work(AnalyticsSender.RetrySendInstallReferrer));
            game.Server.Add("collect", "", "");
            Assert.True(game.Work(AnalyticsSender.RetrySendInstallReferrer));
            Assert.Null(AnalyticsSender.LoadInstallReferrer());
            var sent = game.Server.Log.Last(request => request.File == "collect");
            Assert.Equal($"/{IApplication.GetCurrentApp().GetPackageName()}/referrer/no_referrer", sent.Query["dp"]);
            Assert.Equal(("R-1", "pageview"), (sent.Query["tid"], sent.Query["t"]));
        }
        finally
        {
            Config.ANALYTICS_ID_REFERRER = "";
        }
        int requests = game.Server.Log.Count;
        Assert.False(game.Work(() => AnalyticsSender.SendReferrer("x")));    // nobody counts
        Assert.Equal(requests, game.Server.Log.Count);
    }
}

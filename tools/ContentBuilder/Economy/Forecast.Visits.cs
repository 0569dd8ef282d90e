using Brenquist.ContentBuilder.Tables;

namespace Brenquist.ContentBuilder.Economy;

// A guest's way through the store: which shop, what it sells, and who becomes a regular.
public sealed partial class Forecast
{
    static readonly int[] Liking = [5, 4, 3];

    // Quality from which a visit brings this many articles: to a visitor, to a regular.
    static readonly (int From, double Visitor, double Regular)[] Shelves =
        [(852, 12, 13), (480, 8, 13), (231, 6, 13), (186, 6, 12), (157, 4, 10), (138, 2.7, 8), (93, 2.7, 6), (48, 1.8, 6), (20, 1.8, 4), (0, 1.8, 2.7)];
    static readonly (int From, double Visitor, double Regular)[] Seats =
        [(480, 4, 5), (231, 3, 5), (186, 3, 4), (138, 2, 4), (93, 2, 3), (48, 1.3, 3), (0, 1.3, 2)];

    /// <summary>The steps until the guest is home again.</summary>
    int Trip(Customer guest, int step)
    {
        const int wayThere = 100, wayHome = 150, visit = 170, closing = 1300;
        int time = wayThere;
        HashSet<Outlet> seen = [];
        Outlet? shop = Choose(guest, store, floor: null);
        while (shop != null)
        {
            seen.Add(shop);
            time += visit;
            if (step + time > closing) break;
            Visit(guest, shop);
            if (!GoesOn(guest, shop)) break;
            int floor = shop.Floor, lowest = Math.Min(floor, 1), highest = Math.Max(floor, 1);
            shop = Choose(guest, store.Where(next => next.Floor >= lowest && next.Floor <= highest && !(next.Floor == floor && seen.Contains(next))), floor);
        }
        return time + wayHome;
    }

    bool GoesOn(Customer guest, Outlet shop)
    {
        if (shop.Floor == 1) return random.Next(100) < 15;
        if (shop.Model.Kind == Kind.Equipment) return true;
        int inBadTimes = outside.Climate < 40 ? 10 : 0;
        return random.Next(100) < (regulars.Contains(guest.Id) ? 95 : 75) - inBadTimes;
    }

    /// <summary>Each shop draws a number below its weight; the highest wins.</summary>
    Outlet? Choose(Customer guest, IEnumerable<Outlet> candidates, int? floor)
    {
        Outlet? best = null;
        double highest = -1;
        foreach (Outlet outlet in candidates)
        {
            if (!outlet.IsOpen) continue;
            double weight = Score(outlet.Fame);
            if (floor is { } here && outlet.Floor != here) weight *= Math.Abs(outlet.Floor - here) switch { 1 => 0.75, 2 => 0.4, _ => 0.2 };
            if (guest.Wishes.Any(wish => wish.Shop == outlet.Model)) weight *= 5;
            int liking = Array.IndexOf(guest.Likes, outlet.Model.Kind);
            if (liking >= 0) weight *= Liking[liking];
            double drawn = random.NextDouble() * weight;
            if (drawn > highest) (best, highest) = (outlet, drawn);
        }
        return best;
    }

    void Visit(Customer guest, Outlet shop)
    {
        if (shop.Model.Use is Use.Toilet or Use.Rests) return;
        bool isRegular = regulars.Contains(guest.Id);
        int articles = Math.Min(shop.Stock, Articles(shop, isRegular));
        shop.Stock -= articles;
        long income = (long)articles * shop.Price;
        shop.MonthSales += income;
        money += income;
        visits++;
        shop.CountCustomer();
        int score = Math.Min(100, (int)(Score(shop.Quality) * 0.7) + (isRegular ? 30 : 0));
        Span gift = shop.Model.Gift;
        Win(gift.Low + (gift.High - gift.Low) * score / 100);
        if (!isRegular && guest.Wishes.Any(wish => wish.Shop == shop.Model && wish.Quality <= shop.Quality)) Welcome(guest);
    }

    int Articles(Outlet shop, bool isRegular)
    {
        if (shop.Model.Use == Use.Till) return 1;
        (_, double visitor, double regular) = (shop.Model.Use is Use.Dines or Use.Admires ? Seats : Shelves).First(row => shop.Quality >= row.From);
        double mean = (isRegular ? regular : visitor) * (feverLeft > 0 ? 2 : 1);
        const int most = 15;
        return Math.Min(most, (int)(mean + random.NextDouble()));
    }

    /// <summary>A new regular brings popularity and a gift.</summary>
    void Welcome(Customer guest)
    {
        regulars.Add(guest.Id);
        Please(500);
        switch (guest.Gift)
        {
            case Gift.Shop: known.Add(guest.GiftValue); break;
            case Gift.Friend: knownPeople.Add(guest.GiftValue); break;
            case Gift.Hearts: Win(guest.GiftValue); break;
            case Gift.Popularity: Please(FeverPopularity * guest.GiftValue / 100); break;
            case Gift.Money: money += guest.GiftValue; break;
        }
    }

    /// <summary>A figure as a grade from 0 to 100: steep up to 255, then slowly on.</summary>
    static int Score(int figure) => figure > 255 ? (figure * 20 - 5120) / 744 + 80 : figure * 80 / 256;
}

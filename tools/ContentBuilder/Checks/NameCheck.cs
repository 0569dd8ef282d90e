using Brenquist.ContentBuilder.Tables;

namespace Brenquist.ContentBuilder.Checks;

/// <summary>Texts of the tables: present in both languages, and short enough for their places.</summary>
static class NameCheck
{
    public const double Name = 6, Clerk = 7, Job = 7, LongName = 7, ServiceName = 8, FloorName = 7, SmallText = 5;
    public static readonly Box Line = new(16, 1), SpeechBox = new(15, 3);

    public static IEnumerable<Fault> Run(GameTables tables) =>
    [
        .. tables.Shops.SelectMany(shop => Lines(shop.Row, (shop.Name, shop.Class == ShopClass.Fitting ? LongName : Name), (shop.About, Line.Width))),
        .. tables.Services.SelectMany(service => Lines(service.Row, (service.Name, ServiceName), (service.About, Line.Width))),
        .. tables.Customers.SelectMany(customer => Lines(customer.Row, (customer.Name, Name), (customer.Job, Job))),
        .. tables.Customers.Skip(1).SelectMany(customer => Box(customer.Row, customer.Hint)),
        .. tables.Remarks.SelectMany(remark => Box(remark.Row, remark.Text)),
        .. tables.Clerks.SelectMany(clerk => Lines(clerk.Row, (clerk.Name, Clerk), (clerk.Home, SmallText), (clerk.Age, SmallText), (clerk.About, Line.Width))),
        .. tables.Areas.SelectMany(area => Lines(area.Row, (area.Name, Name))),
        .. tables.Investments.SelectMany(investment => Lines(investment.Row, (investment.Name, LongName), (investment.About, Line.Width))),
        .. tables.SpecialFloors.SelectMany(floor => Lines(floor.Row, (floor.Name, FloorName), (floor.About, Line.Width))),
    ];

    static IEnumerable<Fault> Lines(SourceRow row, params (Words Text, double Room)[] texts)
    {
        foreach ((Words text, double room) in texts)
        {
            foreach (Tongue tongue in Enum.GetValues<Tongue>())
            {
                if (text.In(tongue) == "") yield return Fault.At(row, $"\"{text.Japanese}{text.English}\" has no {tongue} text");
                else if (!Room.FitsLine(text.In(tongue), room, tongue)) yield return Fault.At(row, $"\"{text.In(tongue)}\" is wider than {room} letters");
            }
        }
    }

    static IEnumerable<Fault> Box(SourceRow row, Words text)
    {
        foreach (Tongue tongue in Enum.GetValues<Tongue>())
        {
            if (text.In(tongue) == "") yield return Fault.At(row, $"\"{text.Japanese}{text.English}\" has no {tongue} text");
            else if (!Room.FitsBox(text.In(tongue), SpeechBox.Width, SpeechBox.Lines, tongue)) yield return Fault.At(row, $"\"{text.In(tongue)}\" takes more than {SpeechBox.Lines} lines of {SpeechBox.Width} letters");
        }
    }
}

namespace Brenquist.Framework.Tests.util;

public class FieldTests(lang.MachineFixture computer) : IClassFixture<lang.MachineFixture>
{
    class Shop
    {
        public static int Rank = 5;
        static string? name = "rice";
        public int[] goods = [1, 2];
        public object? clerk;
        public List<int> days = [1];
        public readonly int Number = 3;

        public static void Change() => (Rank, name) = (7, null);
        public static string? Name => name;
    }

    [Fact]
    public void SimpleValuesArePutBack()
    {
        _ = computer;
        FieldInitializer.Execute(typeof(Shop));
        Shop.Change();
        FieldInitializer.Execute(typeof(Shop));
        Assert.Equal((5, "rice"), (Shop.Rank, Shop.Name));

        var shop = new Shop();
        var (goods, days) = (shop.goods, shop.days);
        FieldInitializer.Execute(shop);
        (shop.goods[1], shop.clerk) = (9, "Ann");
        shop.days.Add(2);
        FieldInitializer.Execute(shop);
        Assert.Equal([1, 2], shop.goods);
        Assert.NotSame(goods, shop.goods);
        Assert.Null(shop.clerk);
        Assert.Same(days, shop.days);
        Assert.Equal([1, 2], days);
        Assert.False(FieldInitializer.IsBackupFields(new Shop()));
    }

    [Fact]
    public void WhatWasPutBackIsTold()
    {
        var output = Console.Out;
        var told = new StringWriter();
        bool print = Config.PRINT;
        try
        {
            FieldInitializer.BackupFields(typeof(Shop));
            Shop.Rank = 7;
            Config.PRINT = true;
            Console.SetOut(told);
            FieldInitializer.RestoreFields(typeof(Shop));
            Assert.Equal("[RESTORE FIELDS]  Shop (1)\nInt32           : Rank                 ( 7 ⇒ 5 )", told.ToString().TrimEnd());
        }
        finally
        {
            Console.SetOut(output);
            Config.PRINT = print;
        }
    }
}

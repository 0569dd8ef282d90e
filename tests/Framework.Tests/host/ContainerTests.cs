/*
 * Hosts the test assembly inside itself and checks what each application keeps for itself and what
 * it finds again. The constructor starts a machine with Main as the root application. Boot asks
 * ApplicationManager for a switch and steps the machine once, so the assertions after it look at
 * the new application. Write marks record 0 of store 0, and the number read back there tells whose
 * records are in use.
 */
using main;

namespace Brenquist.Framework.Tests.host;

/// <summary>The test project hosts itself.</summary>
public sealed class ContainerTests : IDisposable
{
    const string Name = "Brenquist.Framework.Tests";

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brenquist");
    readonly Machine machine;

    public ContainerTests()
    {
        (Config.MULTIPLE_PACKAGE, IApplication.TerminateCheckEnable) = (true, false);
        machine = new(new() { Windowed = false, Clock = new StepClock(), DataFolder = folder.FullName, Locale = "ja-JP" });
        machine.Begin(new Main());
    }

    public void Dispose()
    {
        // Goes back to the root while the machine still lives, because Boot steps it and
        // ApplicationManager's static state outlasts this test.
        if (!ApplicationManager.IsRootApplication) Boot(null);
        machine.Dispose();
        folder.Delete(recursive: true);
        (Config.MULTIPLE_PACKAGE, IApplication.TerminateCheckEnable) = (false, true);
    }

    void Boot(string? name, BootFlags flags = BootFlags.Default)
    {
        ApplicationManager.Boot(name, 7, flags);
        machine.Step();
    }

    static void Write(byte value) => RecordStore.WriteRecord(0, 0, [value]);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnApplicationHostsAnotherAndReturns(bool preferences)
    {
        RecordStore.SetPreferenceMode(preferences);
        var first = IApplication.GetCurrentApp();
        _ = new FormManagerBase();
        Write(10);
        (Main.visits, Main.goods[0][1]) = (5, 20);
        Boot(Name, BootFlags.AdMob);
        Assert.NotSame(first, IApplication.GetCurrentApp());
        Assert.Null(FormManagerBase.instance_);
        Assert.Equal((false, 7, true, Name + "/"), (ApplicationManager.IsRootApplication, ApplicationManager.BootArg, Config.ADMOB_ENABLE, Config.ROOT_FOLDER));
        // The 5 and 20 set before the switch are gone: a newly booted Main begins at 0 and 2. The
        // step inside Boot leaves visits at 0, and the next one makes it 1.
        Assert.Equal((0, 2), (Main.visits, Main.goods[0][1]));
        Assert.Empty(RecordStore.ReadRecord(0, 0));

        Write(30);
        Main.goods[0][1] = 40;
        machine.Step();
        Assert.Equal(1, Main.visits);
        Boot("");
        Assert.Equal((true, BootFlags.Default | BootFlags.BackToRoot, ""), (ApplicationManager.IsRootApplication, ApplicationManager.BootFlag, Config.ROOT_FOLDER));
        Assert.Equal((0, 2), (Main.visits, Main.goods[0][1]));
        // Static values begin anew on the way back, but records last: 10 for the root, and below
        // 30 for the hosted application.
        Assert.Equal([10], RecordStore.ReadRecord(0, 0));

        Boot(Name);
        Assert.Equal([30], RecordStore.ReadRecord(0, 0));
    }

    [Fact]
    public void WhatIsMissingLeavesTheRunningApplication()
    {
        var first = IApplication.GetCurrentApp();
        Assert.Equal("「Nothing」のDLLが見つかりません。", Assert.Throws<FileNotFoundException>(() => Boot("Nothing")).Message);
        // A path in front makes a bootable name count as missing.
        Assert.Throws<FileNotFoundException>(() => Boot("../" + Name));
        Assert.Equal("「Brenquist.Engine」の Main クラスが見つかりません。", Assert.Throws<TypeLoadException>(() => Boot("Brenquist.Engine")).Message);
        machine.Step();
        Assert.Same(first, IApplication.GetCurrentApp());
    }

    [Fact]
    public void ApplicationsAskEachOther()
    {
        Write(10);
        Boot(Name);
        Write(30);
        // The plugin reads the root's 10 although the hosted application, with its 30, is running.
        Assert.Equal(10, ApplicationManager.InvokeRootPlugin(root => root!.GetCoin()));
        Assert.Equal((byte)10, ApplicationManager.GetGamePlayData(Name, ["week"])!["week"]);
        Assert.Throws<IOException>(() => ApplicationManager.GetGamePlayData(Name, ["fail"]));
        Assert.Null(ApplicationManager.GetGamePlayData("Nothing", ["week"]));
        Assert.Null(ApplicationManager.GetContainerPlugin("Brenquist.Engine"));
        // The questions above, even the failing one, leave the hosted application's own records in
        // place.
        Assert.Equal([30], RecordStore.ReadRecord(0, 0));
    }

    [Fact]
    public void RecordsTravelInOnePieceWhateverTheirKey()
    {
        Write(10);
        RecordStore.OpenRecordStore(0, null, [9, 9, 9]).WriteRecord(1, [11, 12]);
        Assert.Throws<IllegalFileException>(() => ApplicationManager.ReadSystemRecord(Name));
        ApplicationManager.RegisterEncryptionKey("Old", [9, 9, 9]);
        // A second key under the same name does not replace the first, as the search below shows.
        ApplicationManager.RegisterEncryptionKey("Old", [8]);
        Assert.Equal("Old", ApplicationManager.SearchKeyAssembly([9, 9, 9]));
        byte[] bundle = ApplicationManager.ReadSystemRecord(Name)!;
        // The bundle is a count of 2, then for each record a four-byte length, high byte first,
        // and its bytes: 1 and 10, then 2 and 11, 12.
        Assert.Equal([0, 0, 0, 2, 0, 0, 0, 1, 10, 0, 0, 0, 2, 11, 12], bundle);
        Write(20);
        Assert.Throws<EOFException>(() => ApplicationManager.WriteSystemRecord(Name, bundle[..^1]));
        // Still 20: a bundle that is one byte short fails before its intact first record is
        // written.
        Assert.Equal([20], RecordStore.ReadRecord(0, 0));
        ApplicationManager.WriteSystemRecord(Name, bundle);
        Assert.Equal([10], RecordStore.ReadRecord(0, 0));
        Assert.Equal([11, 12], RecordStore.ReadRecord(0, 1));
    }
}

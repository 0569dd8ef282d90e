/*
 * Saves a game whose counters change in each update and checks that no record mixes two frames.
 * The program's frames drive the form manager, which updates the game, and the tests hook into
 * that through Playing and Leaving. A save passes through Fill, which notes the moment, Pack,
 * which turns one part into bytes, and Store, which decodes the record, compares its parts with
 * the moment and lists it in Stored.
 */
namespace Brenquist.Framework.Tests;

/// <summary>A game that changes in every frame, saved while it runs.</summary>
public sealed class SaveRecorderTests : IDisposable
{
    /// <summary>
    /// Indexes into Game.State, with Parts as their count. Update raises the two moving counters
    /// together, so they are equal in an undisturbed game.
    /// </summary>
    const int Still = 0, Moving = 1, AlsoMoving = 2, Parts = 3;

    readonly host.Program program = new host.Program().Begin();
    readonly FormManagerBase manager = new();
    readonly Game game = new();
    readonly Recorder recorder;

    public SaveRecorderTests()
    {
        recorder = new(game);
        program.Updating = () => manager.Execute();
        program.Drawing = manager.OnDraw;
        manager.Push(game);
        program.Frames(1);
    }

    public void Dispose() => program.Dispose();

    sealed class Game : FormBase
    {
        public readonly int[] State = new int[Parts];
        public Action? Playing;
        public Action? Leaving;

        public override bool Update()
        {
            for (int i = Moving; i < Parts; i++) State[i]++;
            Playing?.Invoke();
            return true;
        }

        public override bool Finish()
        {
            Leaving?.Invoke();
            return true;
        }
    }

    sealed class Recorder(Game game) : SaveRecorder
    {
        readonly Property template = new([], [0], [], [], new byte[Parts][]);
        public readonly List<int> Stored = [];
        public int PackMs = 1;
        public volatile int Packed;

        protected override void OnSaveGame(bool auto) => SaveGame(auto, template, Pack, postSaveMethod: Store, prePackMethod: Fill);
        protected override void OnSaveSystem() => Stored.Add(-1);

        /// <summary>
        /// Runs before the packing. The counter noted here is what Store compares the packed parts
        /// with, and the fresh array keeps out parts of the save before.
        /// </summary>
        void Fill() => (template.ints[0], template.bins) = (game.State[Moving], new byte[Parts][]);

        byte[] Pack(int part)
        {
            Packed++;
            Thread.Sleep(PackMs);
            // Low byte first, so a counter of 300 becomes 2C 01, and Store gets 0x2C | 0x01 << 8 =
            // 300 again.
            return [(byte)game.State[part], (byte)(game.State[part] >> 8)];
        }

        void Store(byte[] bytes)
        {
            var record = new Property();
            record.Load(bytes);
            int moment = record.ints[0];
            // Part 0 never changes. The other two must equal the moment, which fails if one was
            // packed an update later than the other.
            Assert.Equal([0, moment, moment], record.bins.Select(bin => bin[0] | bin[1] << 8));
            lock (Stored) Stored.Add(moment);
        }
    }

    [Fact]
    public void WhatAlwaysChangesIsPackedInOneMoment()
    {
        for (int i = 1; i <= 5; i++)
        {
            recorder.SaveGame(auto: true, immediate: true);
            Assert.True(recorder.IsAutoSaving());
            program.Until(() => recorder.Stored.Count == i);
        }
        recorder.CancelAutoSave();
        Assert.False(recorder.IsAutoSaving());
    }

    [Fact]
    public void AFormSavesByHandInItsUpdate()
    {
        int byHand = 0;
        game.Playing = () =>
        {
            recorder.SaveGame(auto: true, immediate: true);
            if (game.State[Moving] % 5 != 0) return;
            // This comes on top of the automatic save asked for just above. A save by hand is
            // stored before the call returns, so the last record already holds the present
            // counter.
            recorder.SaveGame(auto: false, immediate: true);
            Assert.Equal(game.State[Moving], recorder.Stored[^1]);
            byHand++;
        };
        program.Until(() => byHand == 30);
    }

    [Fact]
    public void ANewerSaveIsNeverForgotten()
    {
        int wanted = 0;
        game.Playing = () =>
        {
            // Asks at 17, 34 and so on up to 340, without waiting for the save before to end.
            if (game.State[Moving] % 17 != 0 || wanted >= 17 * 20) return;
            wanted = game.State[Moving];
            recorder.SaveGame(auto: true, immediate: true);
        };
        // The last record may come from a later frame than the one that asked, but not from an
        // earlier one.
        program.Until(() => wanted >= 17 * 20 && recorder.Stored is [.., int last] && last >= wanted);
    }

    [Fact]
    public void TheProgramEndsAmidThePacking()
    {
        // Slow parts leave time to terminate the program while packing is under way.
        recorder.PackMs = 20;
        recorder.SaveGame(auto: true, immediate: true);
        program.Until(() => recorder.Packed > 0);
        game.Leaving = () => recorder.SaveGame(auto: true, immediate: true);
        program.Terminate();
        manager.Execute();
        // The save asked for on leaving must be stored too, with the final counter.
        Assert.Equal(game.State[Moving], recorder.Stored[^1]);
    }

    [Fact]
    public void ReservedSavesFollowTheUpdate()
    {
        game.Playing = () =>
        {
            recorder.SaveGame(auto: false, immediate: false);
            // Set after the save was asked for, yet 100 is what gets stored, as a reserved save
            // packs only after the update. Both counters must change, or Store would find them
            // unequal.
            game.State[Moving] = game.State[AlsoMoving] = 100;
            Assert.Empty(recorder.Stored);
            game.Playing = null;
        };
        program.Frames(1);
        Assert.Equal([100], recorder.Stored);
        recorder.SaveSystem();
        Assert.Equal([100, -1], recorder.Stored);
    }
}

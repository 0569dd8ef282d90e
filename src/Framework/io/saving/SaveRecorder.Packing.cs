namespace ruvod.vavoz.ui;

public abstract partial class SaveRecorder
{
    /// <summary>How the packing went. Times are those for which the game had to wait, the last and all, in milliseconds.</summary>
    public struct AutoSaveLogData
    {
        public long LockTotalTime, LockTime;
        public int TryCount;

        /// <summary>The parts, those that changed most often first, and how often each of these changed.</summary>
        public int[] DataIds, DataMis;
    }

    /// <summary>
    /// Packs a record of one moment while the game goes on. Either no update begins meanwhile; or each part is packed before
    /// and after that moment and has not changed; or, if it always changes, it is packed right then, while the forms stand still.
    /// </summary>
    sealed class Packing(SaveRecorder recorder, Order order)
    {
        const int MostTries = 5, LockTryMs = 5;

        readonly byte[]?[] before = new byte[]?[order.Template.bins?.Length ?? 0], after = new byte[]?[order.Template.bins?.Length ?? 0];
        Property record = null!;
        AutoSaveLogData log;

        public AutoSaveLogData Log => log;

        /// <summary>Null when the save was stopped, or the UI thread is busy with something else.</summary>
        public Property? Run()
        {
            log = new() { DataIds = [.. Enumerable.Range(0, after.Length)], DataMis = new int[after.Length] };
            log.TryCount = 1;
            foreach (var bins in new[] { before, after })
            {
                if (!PackFreely(bins, out bool undisturbed)) return null;
                if (undisturbed) return Finish(bins);
            }
            while (!Compare())
            {
                if (log.TryCount++ == MostTries) throw new InvalidOperationException("serialize failure (full syncro)");
                SortByMisses();
                if (!PackLocked(log.TryCount == MostTries ? after.Length : log.DataMis.Count(misses => misses > 0))) return null;
            }
            return Finish(after);
        }

        Property Finish(byte[]?[] bins)
        {
            record.bins = bins!;
            return record;
        }

        /// <summary>Is each part the same as before?</summary>
        bool Compare()
        {
            bool same = true;
            for (int i = 0; i < after.Length; i++)
            {
                int id = log.DataIds[i];
                if (before[id] is { } old && after[id] is { } now && old.AsSpan().SequenceEqual(now)) continue;
                log.DataMis[i]++;
                same = false;
            }
            return same;
        }

        void SortByMisses()
        {
            var (ids, misses) = (log.DataIds, log.DataMis);
            int[] places = [.. Enumerable.Range(0, ids.Length).OrderByDescending(i => misses[i])];
            (log.DataIds, log.DataMis) = ([.. places.Select(i => ids[i])], [.. places.Select(i => misses[i])]);
        }

        /// <summary>Packs all parts beside the running game; false when stopped.</summary>
        /// <param name="undisturbed">No update began meanwhile, and nothing failed.</param>
        bool PackFreely(byte[]?[] bins, out bool undisturbed)
        {
            undisturbed = false;
            long start = 0;
            if (!Hold(() => start = Manager.GetUpdateStartTime())) return false;
            bool failed = false;
            foreach (int id in log.DataIds)
            {
                try
                {
                    bins[id] = order.Pack(id);
                }
                catch (Exception e) when (e is not ThreadEndException)
                {
                    (bins[id], failed) = (null, true);    // perhaps the game changed it right now
                }
                if (recorder.Stopped) return false;
            }
            order.PostPack?.Invoke(bins);
            undisturbed = !failed && start == Manager.GetUpdateStartTime();
            return !recorder.Stopped;
        }

        /// <summary>Packs the first parts, which keep changing, while the forms stand still, and the others once more; false when stopped.</summary>
        bool PackLocked(int changing)
        {
            bool held = Hold(() =>
            {
                foreach (int id in log.DataIds.AsSpan(0, changing)) before[id] = after[id] = order.Pack(id);
            });
            if (!held) return false;
            foreach (int id in log.DataIds.AsSpan(changing))
            {
                (before[id], after[id]) = (after[id], order.Pack(id));
                if (recorder.Stopped) return false;
            }
            order.PostPack?.Invoke(after);
            return !recorder.Stopped;
        }

        /// <summary>The moment of the record: its numbers and texts are taken between two updates, and the work is done. False when stopped.</summary>
        bool Hold(Action work)
        {
            if (!Manager.WaitLateUpdate()) return false;
            recorder.WaitSaveForm();
            do
            {
                // A form that saves by hand in its update waits for this thread, while this one waits for the update: so ask, don't insist.
                if (recorder.Stopped) return false;
            }
            while (!Manager.LockUpdate(LockTryMs));
            try
            {
                order.PrePack?.Invoke();
                record = order.Template.ToProperty();
                work();
            }
            finally
            {
                log.LockTime = Manager.UnlockUpdate();
                log.LockTotalTime += log.LockTime;
            }
            return !recorder.Stopped;
        }

        static FormManagerBase Manager => FormManagerBase.GetInstance();
    }
}

namespace Brenquist.Framework.Tests;

/// <summary>Cuts and changes sound data at random places, the same ones every time.</summary>
static class Damage
{
    const int Rounds = 3000;

    /// <summary>Far below an announced length of up to 2 GB, and enough for tables that are made at their first use.</summary>
    const int Room = 1 << 24;

    /// <summary>What readers of damaged data may end in; anything else is a fault.</summary>
    static bool IsNamed(Exception e) => e is IOException or ArgumentException or OverflowException;

    /// <summary>Data may still be readable after a change; it must then only end, and need no giant room.</summary>
    public static void Try(byte[] sound, Action<byte[]> read)
    {
        var random = new Random(1);
        for (int round = 0; round < Rounds; round++)
        {
            byte[] data = sound[..random.Next(sound.Length + 1)];
            for (int changes = random.Next(4); changes > 0 && data.Length > 0; changes--)
                data[random.Next(data.Length)] = (byte)(random.Next(3) switch { 0 => 0x7F, 1 => 0xFF, _ => random.Next(256) });
            long before = GC.GetAllocatedBytesForCurrentThread();
            try
            {
                read(data);
            }
            catch (Exception e) when (IsNamed(e))
            {
                // Refused, as it should be.
            }
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, Room);
        }
    }
}

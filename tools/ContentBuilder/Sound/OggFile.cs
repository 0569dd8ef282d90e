using OggVorbisEncoder;

namespace Brenquist.ContentBuilder.Sound;

static class OggFile
{
    public const int Rate = 44_100;

    const float Quality = 0.4f;
    const int Serial = 1, BlockLength = 1024;

    // The encoder swallows its first samples.
    const int Swallowed = 1024;

    /// <param name="channels">One or two, samples from −1 to 1.</param>
    public static byte[] Write(float[][] channels)
    {
        // What the encoder makes of a single channel can't be read by every player.
        if (channels.Length == 1) channels = [channels[0], channels[0]];
        channels = [.. channels.Select(LeadIn)];
        VorbisInfo info = VorbisInfo.InitVariableBitRate(channels.Length, Rate, Quality);
        var stream = new OggStream(Serial);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        var output = new MemoryStream();
        WritePages(stream, output, force: true);

        ProcessingState state = ProcessingState.Create(info);
        int length = channels[0].Length;
        for (int start = 0; start < length; start += BlockLength)
        {
            state.WriteData(channels, Math.Min(BlockLength, length - start), start);
            WritePackets(state, stream, output);
        }
        state.WriteEndOfStream();
        WritePackets(state, stream, output);
        WritePages(stream, output, force: true);
        return output.ToArray();
    }

    /// <summary>The end of a loop leads into its beginning.</summary>
    static float[] LeadIn(float[] samples)
    {
        var led = new float[Swallowed + samples.Length];
        samples.CopyTo(led, Swallowed);
        for (int i = 1; i <= Swallowed && i <= samples.Length; i++) led[Swallowed - i] = samples[^i];
        return led;
    }

    static void WritePackets(ProcessingState state, OggStream stream, MemoryStream output)
    {
        while (!stream.Finished && state.PacketOut(out OggPacket packet))
        {
            stream.PacketIn(packet);
            WritePages(stream, output, force: false);
        }
    }

    static void WritePages(OggStream stream, MemoryStream output, bool force)
    {
        while (stream.PageOut(out OggPage page, force))
        {
            output.Write(page.Header);
            output.Write(page.Body);
        }
    }
}

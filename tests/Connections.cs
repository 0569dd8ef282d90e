/*
 * Collects the starts of HTTP requests, socket connections and name lookups, as the runtime's own
 * event sources report them, as lines of text in Made.
 */
using System.Diagnostics.Tracing;

namespace Brenquist.Tests;

/// <summary>Hears of every connection that this process makes.</summary>
sealed class Connections : EventListener
{
    public List<string> Made { get; } = [];

    protected override void OnEventSourceCreated(EventSource source)
    {
        if (source.Name is "System.Net.Http" or "System.Net.Sockets" or "System.Net.NameResolution") EnableEvents(source, EventLevel.Informational);
    }

    protected override void OnEventWritten(EventWrittenEventArgs e)
    {
        // Events can come from several threads at once, hence the lock.
        if (e.EventName is "RequestStart" or "ConnectStart" or "ResolutionStart") lock (Made) Made.Add($"{e.EventName} {string.Join(' ', e.Payload ?? new([]))}");
    }
}

namespace Services.Wires;

/// <summary>One end of a <see cref="Wire"/>, as far as the clock must know of it. Read and changed only under the lock of all wires.</summary>
internal sealed class WireEnd
{
    public long Sent { get; set; }

    public long Received { get; set; }

    /// <summary>It has dealt with all that it received, and waits for more.</summary>
    public bool IsWaiting { get; set; }

    public bool IsOpen { get; set; }

    public override string ToString() => $"{(IsOpen ? IsWaiting ? "waits" : "works" : "closed")} after {Received} in and {Sent} out";
}

namespace zyv.core.trellServer.raw;

/// <summary>What kind of frame it is, and how its body was packed.</summary>
public readonly record struct RawFlags(uint n)
{
    public static readonly RawFlags DEFAULT = new(0);
    public static readonly RawFlags ACK_REQUEST = new((uint)bits.AcknowledgeRequest);
    public static readonly RawFlags RECONNECT_SESSION = new((uint)bits.ReconnectSession);

    [Flags]
    public enum @bits : uint
    {
        CLEAR = 0,

        /// <summary>Only servers compress.</summary>
        Compressed = 1,

        /// <summary>Nobody sends it.</summary>
        Protobuf = 2,
        PingPong = 4,

        /// <summary>The server gives the connection up. The body says why.</summary>
        ConnectionError = 16,

        /// <summary>The frame of this number has arrived at the other end.</summary>
        AcknowledgeRequest = 32,

        /// <summary>The client asks to go on with the session that it had on a connection before.</summary>
        ReconnectSession = 64,

        /// <summary>The server's answer to that.</summary>
        GrantedSession = 128,
    }

    public bool Compressed => isSet(bits.Compressed);

    public bool Protobuf => isSet(bits.Protobuf);

    public bool PingPong
    {
        get => isSet(bits.PingPong);
        init => n = set(bits.PingPong, value).n;
    }

    public bool ConnectionError => isSet(bits.ConnectionError);

    public bool AcknowledgeRequest => isSet(bits.AcknowledgeRequest);

    public bool ReconnectSession => isSet(bits.ReconnectSession);

    public bool GrantedSession => isSet(bits.GrantedSession);

    public static explicit operator uint(RawFlags flags) => flags.n;

    /// <summary>Whether any of them is.</summary>
    public bool isSet(bits bit) => (n & (uint)bit) != 0;

    public RawFlags set(bits bit) => new(n | (uint)bit);

    public RawFlags set(bits bit, bool val) => val ? set(bit) : unset(bit);

    public RawFlags unset(bits bit) => new(n & ~(uint)bit);
}

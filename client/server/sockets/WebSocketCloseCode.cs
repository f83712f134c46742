namespace platform.websocket;

/// <summary>Why a connection ended, by the numbers of RFC 6455. A server may send others.</summary>
public enum WebSocketCloseCode
{
    NotSet = 0,
    Normal = 1000,
    GoingAway = 1001,
    ProtocolError = 1002,
    UnsupportedData = 1003,
    NoStatus = 1005,

    /// <summary>It never opened, or was lost without a goodbye.</summary>
    Abnormal = 1006,
    InvalidData = 1007,
    PolicyViolation = 1008,
    TooBig = 1009,
    MandatoryExtension = 1010,
    ServerError = 1011,
    TlsHandshakeFailure = 1015,
}

namespace platform.websocket;

public enum ConnectionState
{
    Connecting = 0,
    Open = 1,
    Closing = 2,

    /// <summary>Also before the first attempt to connect.</summary>
    Closed = 3,
}

namespace Services;

/// <summary>What can be wrong with a service. A test switches it on by <see cref="StandIn.Break"/>.</summary>
public enum Fault
{
    /// <summary>It answers as it should, but only after <see cref="StandIn.Slowness"/>.</summary>
    Slow,

    /// <summary>It says that it can't serve anybody: status 503, or a socket's "ServerError".</summary>
    Refusing,

    /// <summary>The connection breaks in the middle of the answer.</summary>
    Cut,

    /// <summary>A whole answer comes, with a good status, but it is somebody's web page.</summary>
    Garbled,
}

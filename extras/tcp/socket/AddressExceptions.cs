using System.Net;

namespace zyv.core.networking.trellServer.exceptions;

public sealed class InvalidHostname() : Exception("Hostname null", new ArgumentNullException("hostname"));

public sealed class InvalidPort(int port)
    : Exception("Port number invalid.", new ArgumentOutOfRangeException(nameof(port), port, $"A port lies between 0 and {IPEndPoint.MaxPort}."));

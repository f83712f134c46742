namespace zyv.core.errorInfo;

/// <summary>
/// Stands in where a caller gives no handler. In spite of its name it stays silent: whoever wants to hear of an
/// error passes a handler of their own.
/// </summary>
public sealed class ErrorLogger : IHandleErrorInfo
{
    public void Handle(ErrorInfo error) { }
}

namespace zyv.core.errorInfo;

/// <summary>Decides what happens after a failed operation. Whoever ran the operation calls it.</summary>
public interface IHandleErrorInfo
{
    void Handle(ErrorInfo error);
}

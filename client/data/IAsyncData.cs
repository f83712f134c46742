namespace zyv.core.data;

/// <summary>Data that comes only after it was asked for.</summary>
public interface IAsyncData
{
    bool Initialized { get; }

    void Request();
}

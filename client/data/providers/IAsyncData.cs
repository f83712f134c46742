namespace zyv.core.data;

/// <summary>Data that comes only after it was asked for.</summary>
public interface IAsyncData
{
    bool Initialized { get; }

    void Request();
}

public interface IAsyncData<out T> : IAsyncData
{
    T Data { get; }
}

public interface IAsyncDataWithInput<in T> : IAsyncData
{
    void Request(T inputData);
}

namespace zyv.core.loader.addresses;

/// <summary>One load of an asset. Whoever has it releases it when the asset is no longer needed.</summary>
public sealed class AddressHandle<T> where T : class
{
    private Action? release;

    internal AddressHandle(T result, Action release) => (Result, this.release) = (result, release);

    internal AddressHandle(bool failed) => Failed = failed;

    /// <summary>None when there is nothing of that type at the address. Such a handle holds nothing.</summary>
    public T? Result { get; }

    /// <summary>There is nothing at all: the address is in no catalogue, or what it leads to is missing or damaged.</summary>
    public bool Failed { get; }

    /// <summary>Only the first call counts.</summary>
    public void Release() => Interlocked.Exchange(ref release, null)?.Invoke();
}

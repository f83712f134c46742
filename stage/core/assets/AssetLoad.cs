namespace Stage;

/// <summary>An asset on its way.</summary>
public sealed class AssetLoad<T> : Operation where T : class
{
    private bool isDone;

    internal AssetLoad(string name, Task<T?> load) => _ = Await(name, load);

    /// <summary>None until it is done, and also when there is no such asset.</summary>
    public T? Asset { get; private set; }

    public override bool IsDone => isDone;

    public override float Progress => isDone ? 1 : 0;

    private async Task Await(string name, Task<T?> load)
    {
        try
        {
            Asset = await load;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"\"{name}\" could not be loaded");
        }
        isDone = true;
    }
}

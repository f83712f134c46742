namespace Stage;

/// <summary>Calls into code whose failures are its own: an exception ends that call only, and is logged.</summary>
public static class Callback
{
    /// <param name="component">The log names its object.</param>
    public static void Run(Component component, Action<Component> call)
    {
        try
        {
            call(component);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, component);
        }
    }

    public static void Run(Action call)
    {
        try
        {
            call();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}

namespace Stage;

/// <summary>Calls into components. An exception ends that call only; it is logged with the object's name.</summary>
internal static class Callback
{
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

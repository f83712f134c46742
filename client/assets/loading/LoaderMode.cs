namespace zyv.core.loader;

/// <summary>An <see cref="AssetLoader"/> has one of the two; a request names all that it accepts.</summary>
[Flags]
public enum LoaderMode
{
    Synchronous = 1,
    Asynchronous = 2,
}

namespace marro;

/// <summary>May keep previews closed while things move past a resting pointer.</summary>
public interface IVornHoverHandler
{
    bool BlocksHover();
}

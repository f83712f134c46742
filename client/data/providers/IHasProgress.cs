namespace zyv.core.data;

/// <summary>Work that can tell a progress bar how far it is.</summary>
public interface IHasProgress
{
    /// <summary>From 0 to 1.</summary>
    float GetPercent();
}

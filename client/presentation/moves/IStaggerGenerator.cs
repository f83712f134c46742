namespace lib.obel.src.obel;

/// <summary>Decides how long a group waits after each of its cards has set out.</summary>
public interface IStaggerGenerator
{
    /// <summary>In seconds. It is asked anew for every pause.</summary>
    float GetStagger();

    bool HasStagger();
}

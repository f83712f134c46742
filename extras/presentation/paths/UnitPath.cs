using lib.obel.src.obel;
using Stage;

namespace marro;

/// <summary>A row of a <see cref="UnitPathGroup"/>: for a sequence, a destination, or that sequence into that destination.</summary>
public class UnitPath : LocalData<string>, IStaggerGenerator
{
    public string sequenceName = "";
    public string destinationID = "";
    public PathObel? path;

    /// <summary>Seconds between two cards' starts.</summary>
    public float stagger;

    /// <summary>Draws every pause anew between <see cref="minStagger"/> and <see cref="maxStagger"/> instead.</summary>
    public bool useRandomStagger;

    public float minStagger;
    public float maxStagger;

    public UnitPath() { }

    /// <summary>The same path and fixed stagger, for another key.</summary>
    public UnitPath(UnitPath other) => (path, stagger) = (other.path, other.stagger);

    public virtual string GetKey() => sequenceName + destinationID;

    public virtual float GetStagger() => useRandomStagger ? Scalar.Lerp(minStagger, maxStagger, Random.Shared.NextSingle()) : stagger;

    public virtual bool HasStagger() => stagger > 0 || useRandomStagger;

    public override string ToString() => $"[UnitPath {GetKey()}, path:{path}]";
}

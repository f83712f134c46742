using System.Diagnostics.CodeAnalysis;
using Stage;
using Vesk.utils;

namespace zyv.core.data;

/// <summary>
/// A service that holds long-lived data, such as the account or the current match, for views to poll. All changes between two
/// reads of <see cref="Version"/> count as one.
/// </summary>
public abstract class DataProvider : Component, IVersionedModel
{
    private readonly ChangeCount changes = new();

    public virtual ulong Version => changes.Version;

    /// <summary>Whether the data is there. A change moves the version.</summary>
    public virtual bool Initialized
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            markDirty();
        }
    }

    /// <summary>The one live provider of that type. For a component of a provider's own object, ask <c>gameObject</c>.</summary>
    public static new T Get<T>() where T : DataProvider => Finder.FindOrThrow<T>();

    public static bool Get<T>([NotNullWhen(true)] out T? provider) where T : DataProvider => Finder.TryFind(out provider);

    protected void markDirty() => changes.Note();
}

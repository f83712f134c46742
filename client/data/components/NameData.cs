using Vesk.attributes;
using Vesk.utils.localization;

namespace zyv.core.data;

/// <summary>The name of an entity. It follows the attribute, and is translated only when that has changed.</summary>
public class NameData(IAttribute<LocalizableText> nameAttr) : NameLookup
{
    private readonly IAttribute<LocalizableText> nameAttr = nameAttr ?? throw new ArgumentNullException(nameof(nameAttr));
    private string? cachedDisplayName;
    private ulong cachedNameVersion;

    protected NameData(NameData other) : this(other.nameAttr)
    {
        cachedDisplayName = other.name();
        cachedNameVersion = other.Version;
    }

    public override ulong Version => base.Version + nameAttr.Version;

    public LocalizableText? Value => nameAttr.Value;
    public string UnlocalizedName => Value?.ID ?? "";

    public void CacheName()
    {
        if (cachedNameVersion == Version)
            return;
        cachedNameVersion = Version;
        cachedDisplayName = Value?.DisplayText;
    }

    /// <summary>For a change of language, which moves no version.</summary>
    public void ClearCache()
    {
        cachedDisplayName = null;
        cachedNameVersion = 0;
    }

    public override DataComponent Clone() => new NameData(this);

    public override string ToString() => $"NameData - Name: {Name}";

    protected override string? name()
    {
        CacheName();
        return cachedDisplayName;
    }
}

namespace zyv.core.data;

/// <summary>A name that is shown as it stands, such as a player's.</summary>
public class BasicName(string? basicName) : NameLookup
{
    private string? basicName = basicName ?? "";

    public void SetName(string? name)
    {
        basicName = name;
        markDirty();
    }

    public override DataComponent Clone() => new BasicName(basicName);

    protected override string? name() => basicName;
}

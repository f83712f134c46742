using System.Text;
using Stage;

namespace marro;

/// <summary>
/// Describes its view's entity to the <see cref="EntityDebugPanel"/>. So that no player ever meets it, it destroys its object as
/// soon as that is created: give it an object of its own, never a card's.
/// </summary>
public class EntityDebugInfo : Observer, IOnCreated
{
    public virtual void OnCreated() => gameObject.Destroy();

    public string GetDebugInfo()
    {
        var builder = new StringBuilder();
        getDebugInfo(builder);
        return builder.ToString();
    }

    protected virtual void getDebugInfo(StringBuilder builder)
    {
        if (parent?.data is { } entity)
            builder.Append($"{entity.EntityName}\n").Append(createInfoLine("Entity", $"{entity.EntityID}"));
    }

    protected virtual string createInfoLine(string label, string value) => $"{value} | {label}\n";
}

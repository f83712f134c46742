namespace zyv.core.data;

/// <summary>Offers a public class, and those derived from it, to the <see cref="FlavoredClassFactory"/> under these tags.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FlavoredClassAttribute(params string[] flavors) : Attribute
{
    public string[] Flavors => flavors;
}

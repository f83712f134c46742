using Stage.Events;

namespace zyv.core.input.compositeModule;

public static class InputModuleExtensions
{
    /// <summary>One of the <see cref="InputTypes"/>. Empty without a module; for one without a type of its own, the name of its class.</summary>
    public static string GetModuleType(this InputModule? module) => (module as IHasInputType)?.TypeIdentifier ?? module?.GetType().FullName ?? "";
}

using Stage;

namespace zyv.core.input.context;

/// <summary>The usual builder: a context of the controls below its own object.</summary>
public sealed class CreateHeirarchicalInputContext : CreateScanningInputContext
{
    protected override IEnumerable<Transform> Roots => [transform];
}

/// <summary>Keeps the controls below its object out of the contexts of builders further up. One on the object itself stays in.</summary>
public sealed class TerminateHeirarchicalContextTree : Component;

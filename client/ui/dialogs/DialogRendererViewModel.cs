using marro;

namespace ravirorade.menu.data;

/// <summary>What observers may know of a dialog. It is open while it is showing and not collapsed.</summary>
public sealed class DialogRendererViewModel : ManagedDataComponent
{
    public bool IsShowing { get; set => SetProperty(ref field, value); }

    public bool IsCollapsed { get; set => SetProperty(ref field, value); }
}

using Stage;
using zyv.core.commands;
using zyv.core.data;

namespace zyv.core.match.selection;

/// <summary>
/// Starts a <see cref="SelectionCommand"/> for each node that the player comes to. Which one, its <see cref="FlavoredClassAttribute"/>
/// says: it names the kinds of node that the class serves.
/// </summary>
public sealed class FlavoredSelectionNodeCommandFactory : Component, IOnStarted, IEveryFrame, IOnDestroyed
{
    /// <summary>Writes every switch into the log.</summary>
    [Authored]
    public bool logging = true;

    private Selection selection = null!;
    private ISelectionNode? currentNode;
    private Routine? running;

    public SelectionCommand? CurrentCommand { get; private set; }

    public ISelectionNode? Node => selection.CurrentChoice;

    /// <summary>The player has something to decide, or did a moment ago.</summary>
    public bool InSelection => CurrentCommand is not NullSelectionCommand { InIdle: true };

    public void OnStarted()
    {
        selection = Selection.Get();
        Serve(new NullSelectionCommand(previous: null, fromCancel: false));
    }

    public void EveryFrame()
    {
        // A command that still enters its node is let finish. Nodes that come and go meanwhile are passed over.
        var node = Node;
        if (node == currentNode || CurrentCommand is not { InIdle: true } current)
            return;

        var next = CommandFor(node, current);
        if (logging)
        {
            Log.Info($"SelectionNodeCommandFactory: switching from {current.GetType().Name} to {next.GetType().Name} "
                + $"because {(node is null ? "[null]" : node.Kind)}");
        }
        currentNode = node;
        Serve(next);
    }

    /// <summary>The command would outlive its table.</summary>
    public void OnDestroyed() => running?.Stop();

    private SelectionCommand CommandFor(ISelectionNode? node, SelectionCommand current)
    {
        var served = node is null
            ? null
            : FlavoredClassFactory.Create<SelectionCommand>([node.Kind ?? ""], current, node.Parent != currentNode);
        return served ?? new NullSelectionCommand(current, fromCancel: false);
    }

    private void Serve(SelectionCommand command)
    {
        CurrentCommand = command;
        running = CommandUtil.Execute(command);
    }
}

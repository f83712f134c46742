using Vesk.utils.ids;

namespace Vesk.messageRouters;

/// <summary>Takes what enters a match, or hands it to the router that is there for messages of its name.</summary>
public abstract class MessageRouter(Match match)
{
    protected readonly Match match = match;
    protected readonly Dictionary<string, MessageRouter> subrouters = [];

    public void InstallSubrouter(string messageName, MessageRouter subrouter) => subrouters.Add(messageName, subrouter);

    /// <summary>Whether anybody took the message.</summary>
    public bool Handle(object response, string messageName, AccountID? accountID) =>
        subrouters.TryGetValue(messageName, out var subrouter)
            ? subrouter.Handle(response, messageName, accountID)
            : handle(response, messageName, accountID);

    protected abstract bool handle(object response, string messageName, AccountID? accountID);
}

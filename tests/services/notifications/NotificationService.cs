using Vesk.json;

namespace Services;

/// <summary>Keeps notices until their player has seen them.</summary>
internal sealed class NotificationService
{
    private readonly List<Notice> notices = [];

    /// <summary>What players have written to the makers, as JSON.</summary>
    public List<string> Letters { get; } = [];

    public void Open(Door door)
    {
        door.Get("/notifications/v1/get", request => JSON.ToJSON(Waiting(request.Player, request.Query("client")).Select(notice => notice.Content).ToArray()));
        door.Get("/notifications/v1/ack", Acknowledge);
        door.Get("/notifications/v1/ackAll", AcknowledgeAll);
        door.Get("/notifications/v1/registerdevice", RegisterDevice);
        door.Post("/notifications/v1/submitfeedback", TakeLetter);
    }

    /// <param name="payload">The JSON of a message.</param>
    /// <param name="subject">By which it can be withdrawn, if it has one.</param>
    public void Add(Account player, string client, string payload, object? subject = null) =>
        notices.Add(new Notice(Guid.NewGuid().ToString(), player, client, payload, subject));

    public bool IsWaiting(Account player, object subject) => notices.Exists(notice => notice.Player == player && subject.Equals(notice.Subject));

    /// <summary>It isn't news any more.</summary>
    public void Withdraw(Account player, object subject) => notices.RemoveAll(notice => notice.Player == player && subject.Equals(notice.Subject));

    /// <summary>The player has seen all of them.</summary>
    public void Forget(Account player) => notices.RemoveAll(notice => notice.Player == player);

    public IEnumerable<Notice> Waiting(Account player, string client) => notices.Where(notice => notice.Player == player && notice.Client == client);

    private string Acknowledge(Request request)
    {
        var (player, id) = (request.Player, request.Query("notificationID"));
        notices.RemoveAll(notice => notice.Player == player && notice.ID == id);
        return "";
    }

    private string AcknowledgeAll(Request request)
    {
        Forget(request.Player);
        return "";
    }

    /// <summary>Nothing is ever pushed from here: there is no phone to push to.</summary>
    private string RegisterDevice(Request request) =>
        request.Player is not null && request.Query("deviceType") != "" && request.Query("deviceID") != "" && request.Query("game") != ""
            ? ""
            : throw new Refusal(400, "No device.");

    private string TakeLetter(Request request)
    {
        if (request.Header("X-API-Key") == "" || request.Query("client") == "" || !request.Body<Dictionary<string, string>>().ContainsKey("text"))
            throw new Refusal(400, "No letter.");
        Letters.Add(request.Text);
        return "";
    }

    internal sealed record Notice(string ID, Account Player, string Client, string Payload, object? Subject)
    {
        public Dictionary<string, object> Content => new() { ["notificationID"] = ID, ["notificationType"] = 0, ["payload"] = Payload };
    }
}

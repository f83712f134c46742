namespace Services;

/// <summary>Prints what a real service would send by e-mail, and keeps it for tests.</summary>
internal sealed class Mail(TextWriter console)
{
    private readonly List<string> sent = [];

    public IReadOnlyList<string> Sent => sent;

    public void Send(string to, string text)
    {
        sent.Add($"To {to}: {text}");
        console.WriteLine(sent[^1]);
    }
}

namespace Stage;

public interface IClipboard
{
    /// <summary>Empty when it holds no text.</summary>
    string Text { get; set; }
}

public sealed class StandInClipboard : IClipboard
{
    public string Text { get; set; } = "";
}

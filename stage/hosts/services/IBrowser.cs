namespace Stage;

/// <summary>The player's web browser. Callers go through <see cref="Host.OpenInBrowser"/>, which lets only web addresses pass.</summary>
public interface IBrowser
{
    void Open(Uri address);
}

/// <summary>Only remembers what it was to open.</summary>
public sealed class StandInBrowser : IBrowser
{
    public List<Uri> Opened { get; } = [];

    public void Open(Uri address) => Opened.Add(address);
}

using Stage.Sound;

namespace Stage;

/// <summary>
/// What a host finds around it. Whatever isn't given is a stand-in, so that games run where there is no window, browser or
/// network.
/// </summary>
public sealed class HostServices
{
    public IScreen Screen { get; init; } = new StandInScreen();

    /// <summary>Without one, no text can be measured.</summary>
    public ITypesetter? Typesetter { get; init; }

    /// <summary>Without one, no picture can be made.</summary>
    public IPictureLoader? Pictures { get; init; }

    public IClipboard Clipboard { get; init; } = new StandInClipboard();

    public IBrowser Browser { get; init; } = new StandInBrowser();

    public ISpeaker Speaker { get; init; } = new StandInSpeaker();

    public Preferences Preferences { get; init; } = new();

    public Network Network { get; init; } = new(static () => true);

    public DeviceFacts Device { get; init; } = new();

    /// <summary>Looked up, and made, when first asked for.</summary>
    public Lazy<Folders> Folders { get; init; } = new(static () => Stage.Folders.In(Directory.CreateTempSubdirectory("stage-").FullName));

    /// <summary>The arguments that the program was started with.</summary>
    public IReadOnlyList<string> CommandLine { get; init; } = [];

    /// <summary>Off where every run has to take the same frames: loading then happens within the call.</summary>
    public bool WorksInBackground { get; init; } = true;

    /// <summary>The clock of awaited delays and of calendar times.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;
}

namespace Services;

/// <summary>Whoever talks to a player on a <see cref="Line"/>.</summary>
internal interface ILineOwner
{
    void Hear(string frame);

    /// <summary>The line has ended.</summary>
    void HangUp();
}

namespace zyv.core.obb;

/// <summary>What the system does for expansion files. A program for Android gives <see cref="Obb.Storage"/> one.</summary>
public interface IObbStorage
{
    /// <summary>Made or not. Fails where the player must give a permission first.</summary>
    string Folder { get; }

    bool IsMounted { get; }

    long FreeBytes { get; }

    /// <summary>Lets the game find what is in the file. Afterwards the program is resumed, as if it had been paused.</summary>
    void RefreshOBB();
}

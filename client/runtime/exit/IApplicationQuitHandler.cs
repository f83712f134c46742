using zyv.core.commands;

namespace zyv.core;

/// <summary>A component that hears that the program is about to end.</summary>
public interface IApplicationQuitHandler
{
    void HandleApplicationQuit();
}

/// <summary>A component with something to finish first. The program waits for its command, however long it takes.</summary>
public interface IBlockingApplicationQuitHandler
{
    Command HandleBlockingApplicationQuit();
}

using Stage;
using zyv.core;
using zyv.core.commands;

namespace Tests;

/// <summary>A fresh host with what every part of the client relies on: the manager object, where commands run.</summary>
public abstract class ClientTest : StageTest
{
    protected SceneObject Managers { get; private set; } = null!;

    [SetUp]
    public void MakeManagers() =>
        Managers = new SceneObject("Managers", Finder.TAG) { new CommandExecutor(), new CommandQueue() }.EnterScene();

    /// <summary>To its end, which comes within forty seconds of the host's time.</summary>
    protected virtual T Run<T>(T command) where T : Command
    {
        CommandUtil.Execute(command);
        Host.RunUntil(() => command.Completed, seconds: 40);
        return command;
    }
}

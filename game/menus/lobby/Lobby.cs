using marro;
using Stage;
using tricks.menus;
using zyv.core;

namespace Tricks.Menus;

/// <summary>What the lobby tells, for the scene in which its screens open.</summary>
internal static class Lobby
{
    public static SceneObject OfScene() => new("Lobby", Finder.TAG) { new TricksLobbyGameProvider(), new LobbyChatProvider() };
}

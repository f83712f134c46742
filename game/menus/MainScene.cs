using System.Collections;
using Stage;
using zyv.core;

namespace Tricks.Menus;

/// <summary>Where the game begins. Its picture needs no service and no text, so it stands on the screen while those get ready.</summary>
internal static class MainScene
{
    public static void Load()
    {
        Scenes.Register(SceneNames.Main, static () =>
        [
            FirstPicture.Build(),
            UpdateOffer.Build(),
            new SceneObject("Start") { new StartAfterFirstPicture() },
        ]);
        Scenes.Load(SceneNames.Main);
    }

    private sealed class StartAfterFirstPicture : Component, IOnStartedRoutine
    {
        public IEnumerator OnStarted()
        {
            yield return Stage.Wait.EndOfFrame;
            Managers.Start().Advance();
        }
    }
}

using ravirorade.settings;
using Stage;
using Stage.Input;
using zyv.core;
using zyv.core.input.compositeModule;
using zyv.core.input.compositeModule.eventDispatch;
using zyv.core.input.context;

namespace Tricks.Menus;

/// <summary>
/// Escape and a gamepad's start button open the settings, on the screens that have no other use for them. But first Escape takes
/// back what is being dragged.
/// </summary>
internal static class SettingsKey
{
    /// <param name="screen">Has an input context without a way back.</param>
    public static SceneObject WithSettingsKey(this SceneObject screen)
    {
        var context = screen.GetComponentOrThrow<CreateInputContext>();

        // A context holds one action for an id, and an action serves one module.
        context.inputActions = [.. context.inputActions, Opening(NamedInput.Menu, InputTypes.Gamepad), Opening(NamedInput.Back, InputTypes.MouseOrTouch)];
        return screen;

        InputAction Opening(string input, string module)
        {
            var action = new InputAction { InputId = input, inputModuleType = module };
            action.Action.Call(context, static _ => OpenUnlessDragging());
            return action;
        }

        static void OpenUnlessDragging()
        {
            if (!Finder.FindOrThrow<PointerEventDispatcher>().AbandonDrags())
                Finder.FindOrThrow<SettingsButtonBehaviour>().Event_HotKey();
        }
    }
}

using Stage;
using zyv.core.input.context;

namespace zyv.core;

/// <summary>A component that is itself what a named input does.</summary>
public abstract class InputFunction : InputRegistrar
{
    [Authored, InputId]
    protected internal string inputId = "";

    protected virtual bool canExecuteFunction() => true;

    protected virtual void onSuccess() { }

    protected virtual void onFailure() { }

    protected abstract void executeFunction();

    private protected InputAction MakeAction()
    {
        var action = new InputAction { InputId = inputId };
        action.Action.Add(execute);
        return action;
    }

    private void execute(float value)
    {
        if (!canExecuteFunction())
        {
            onFailure();
            return;
        }
        executeFunction();
        onSuccess();
    }
}

/// <summary>Answers to its input in every context that doesn't suppress global input.</summary>
public abstract class RegisterGlobalInputFunction : InputFunction
{
    private protected override void Register() => AddGlobally(MakeAction());
}

/// <summary>Answers to its input in the context that is active a frame after it was enabled.</summary>
public abstract class RegisterContextInputFunction : InputFunction
{
    [Authored]
    protected internal int inputPriority;

    private protected override void Register()
    {
        var action = MakeAction();
        action.PriorityNum = inputPriority;
        AddToActiveContext(action);
    }
}

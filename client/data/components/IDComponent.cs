using Vesk.utils.ids;

namespace zyv.core.data;

/// <summary>Says which account, game or entity a composition stands for.</summary>
public class IDComponent<T>(T id) : DataComponent where T : TypedID
{
    public T ID { get; } = id;

    public static implicit operator T(IDComponent<T> component) => component.ID;

    public override string ToString() => $"IDComponent[{typeof(T).Name}]: {ID}";
}

namespace zyv.core.data;

/// <summary>A component that shows whatever model it is handed.</summary>
public interface IView<T> : IGameObject
{
    T? Model { get; set; }
}

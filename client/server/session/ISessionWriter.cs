using Vesk.utils.ids;

namespace zyv.core.session;

/// <summary>Talks with a server or with whatever stands in for one.</summary>
public interface ISessionWriter
{
    void Write(object message);

    /// <summary>A message that is nothing but its name.</summary>
    void WriteSimpleMessage(string name);

    /// <inheritdoc cref="events.EventExtensions" path="/remarks"/>
    void AddListener<T>(Action listener);

    /// <inheritdoc cref="events.EventExtensions" path="/remarks"/>
    void AddListener<T>(Action<T> listener);

    void RemoveListener<T>(Action listener);

    void RemoveListener<T>(Action<T> listener);
}

/// <summary>Also writes on behalf of a certain account.</summary>
public interface IAccountSessionWriter : ISessionWriter
{
    void WriteFromAccount(object message, AccountID accountID);
}

using Vesk.attributes;
using Vesk.json.events;

namespace Vesk.selectionfilters;

/// <summary>
/// Narrows what a player may answer to certain requests, for tutorials and scripted opponents. The result is a few
/// attributes that the answering side obeys; the request itself stays as it is.
/// </summary>
public abstract class SelectionFilter
{
    public abstract bool IsValid(NetworkMessageEvent evt);
    public abstract IEnumerable<IAttribute> GetAttributes(NetworkMessageEvent evt);
}

/// <summary>Gives the restrictions for a request. <see cref="PlayerSelectionFiltering"/> has ready ones.</summary>
public delegate IEnumerable<IAttribute> GetAttrsFunc(NetworkMessageEvent evt);

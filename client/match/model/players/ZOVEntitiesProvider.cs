using zyv.core.match.data;

namespace ravirorade.match.behaviours;

/// <summary>The provider of a board game's scene, for those who need to know the players.</summary>
public class ZOVEntitiesProvider : EntitiesProvider
{
    public ZOVEntities ZOVEntities => (ZOVEntities)Entities;
}

namespace Housecat.Toolkit.Batching.Elements;

/// <summary>Any element that a group can merge.</summary>
public interface IBatchBehaviour;

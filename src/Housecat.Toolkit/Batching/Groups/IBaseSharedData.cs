namespace Housecat.Toolkit.Batching.Groups;

/// <summary>What a group remembers of a member from pass to pass.</summary>
public interface IBaseSharedData
{
    BatchState BatchState { get; set; }
}

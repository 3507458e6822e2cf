namespace Housecat.Toolkit.Batching;

public static class MWBatcherStats
{
    /// <summary>How many elements the last pass copied into merged meshes; 0 while nothing changes.</summary>
    public static int DynamicBatchedMeshesLastFrame => MWBatcher.Instance.MergedInLastPass;
}

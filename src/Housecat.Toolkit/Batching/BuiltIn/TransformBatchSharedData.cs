/*
 * Carries an element's batch state and last pose between selection passes.
 */
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Toolkit.Batching.BuiltIn;

public record struct TransformBatchSharedData(BatchState BatchState, WorldPose LastPose) : IBaseSharedData;

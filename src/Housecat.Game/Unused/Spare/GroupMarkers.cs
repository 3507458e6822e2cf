/*
 * Two empty components that tell objects apart by type alone.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

public sealed class DetachedBatchGroup : Component;

public sealed class FlowersBatchGroup : Component;

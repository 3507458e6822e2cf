/*
 * Declares two empty components that tell batch groups apart by type.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Dormant.Spare;

public sealed class DetachedBatchGroup : Component;

public sealed class FlowersBatchGroup : Component;

/*
 * Two component types that carry nothing but their type.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Batching.Groups;

public sealed class DetachedBatchGroup : Component;

public sealed class FlowersBatchGroup : Component;

/*
 * Empty marker components that identify rollers, stickers and sticker placements by type.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Mechanisms.MovedParts;

public sealed class RollersTag : Component, ITag;

public sealed class StickerPlacementTag : Component, ITag;

public sealed class StickerTag : Component, ITag;

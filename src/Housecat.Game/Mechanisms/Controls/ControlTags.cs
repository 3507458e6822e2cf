/*
 * Empty marker component that identifies a board by its type.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Mechanisms.Controls;

public sealed class WellcomeBoardTag : Component, ITag;

/*
 * Empty marker component that identifies an additional slingshot by its type.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Mechanisms.Slingshots;

public sealed class AdditionalSlingshotTag : Component, ITag;

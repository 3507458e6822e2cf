/*
 * An empty component: attaching it runs no code of its own.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

public sealed class AnalyticsInitialization : Component;

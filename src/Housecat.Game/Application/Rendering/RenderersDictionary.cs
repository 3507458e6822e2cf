using Housecat.Engine.Graphics.Pipeline;
using Housecat.Game.Application.Scenes;
using Housecat.Toolkit.Collections;

namespace Housecat.Game.Application.Rendering;

/// <summary>Which renderer draws which scene.</summary>
public sealed class RenderersDictionary : SerializableDictionary<SceneType, RendererData>;

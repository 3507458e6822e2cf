using Housecat.Engine.Graphics.Pipeline;
using Housecat.Game.Core.SceneLoading;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Core.Rendering;

/// <summary>Which renderer draws which scene.</summary>
public sealed class RenderersDictionary : SerializableDictionary<SceneType, RendererData>;

using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI;

/// <summary>A component that occupies a rectangle of a canvas.</summary>
public abstract class UiElement : Behaviour
{
    private Panel? _panel;

    /// <summary>The object's rectangle, which is added if it has none.</summary>
    public Panel Panel => _panel ??= SceneObject.GetOrAdd<Panel>();
}

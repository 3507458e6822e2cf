using Housecat.Engine.Scenes;
using Housecat.Game.Props.Garden;

namespace Housecat.Game.Quests.ScenePoints.Garden;

/// <summary>
/// Keeps a plant that was grown for a task. Its state is the plant's place among the tagged ones, from 1.
/// </summary>
public sealed class ScenePointPlantGrown : ScenePoint
{
    internal Type[] _types = [];

    private List<PlantGrowController> _plants = [];

    public override void Init() => _plants = SceneLookups.Tagged<PlantGrowController>(_types, includeInactive: true);

    /// <summary>Remembers the one that is grown now.</summary>
    public void Keep() =>
        StateIndex = 1 + _plants.FindIndex(plant => plant is { IsActiveAndEnabled: true, IsGrown: true });

    public override void RealizeState()
    {
        if (_plants.ElementAtOrDefault(StateIndex - 1) is not { IsDestroyed: false } plant)
            return;

        var bed = Array.Find(Scene.FindAll<WateringSurface>(), bed => bed.Plants.Contains(plant));
        bed?.ShowGrown(plant);
    }
}

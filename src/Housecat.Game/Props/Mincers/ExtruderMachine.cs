/*
 * Stands between a blender and its nozzle. Launch stores the settings and opens the outlet; after
 * that, each OnDive passes the press and the foods on to Extruder.Extrude. Finished strands are
 * reported back through OnTubeCreated while this is enabled.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Blenders;

namespace Housecat.Game.Props.Mincers;

/// <summary>
/// A blender's outlet: it keeps the blender's settings, and feeds the nozzle once it has been launched.
/// </summary>
public sealed class ExtruderMachine : Behaviour
{
    private const float LeastPress = 0.01f;
    private const float StopTime = 0.5f;

    internal Extruder extruder;

    private (float Scale, float Speed, float ChainCreateTime) _settings;
    private bool isLaunch;
    /// <summary>
    /// Kept so that Stop, which is given no press, can pass on the last one.
    /// </summary>
    private float lastPress;

    public event Action<ExtrudedTube>? OnTubeCreated;

    public void Launch(float scale, float speed, float chainCreateTime) =>
        (_settings, isLaunch) = ((scale, speed, chainCreateTime), true);

    public void OnDive(float press, List<BlendSurface> blendSurfaces)
    {
        if (!isLaunch)
            return;
        // Held between 0.01 and 0.99. A press of 0 is passed on as 0.01, but the test below still
        // counts it as no feed.
        lastPress = Math.Clamp(press, LeastPress, 1f - LeastPress);
        Feed(press > LeastPress, blendSurfaces);
    }

    [Uncalled]
    public void Stop()
    {
        // The nozzle is told at once, while isLaunch stays set for another half second.
        Feed(isActive: false, null);
        After(StopTime, () => isLaunch = false);
    }

    protected override void OnEnable() => extruder.OnTubeCreated += Report;

    protected override void OnDisable() => extruder.OnTubeCreated -= Report;

    private void Feed(bool isActive, List<BlendSurface>? foods) =>
        extruder.Extrude(
            Transform.Root,
            isActive,
            _settings.Scale,
            _settings.Speed,
            _settings.ChainCreateTime,
            lastPress,
            foods
        );

    private void Report(ExtrudedTube tube) => OnTubeCreated?.Invoke(tube);
}

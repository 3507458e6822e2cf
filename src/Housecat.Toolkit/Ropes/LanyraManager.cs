using Housecat.Engine;
using Housecat.Engine.Jobs;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Ropes;

/// <summary>
/// Starts every rope's job each frame, one after another, since ropes may read each other's particles.
/// </summary>
public sealed class LanyraManager : Behaviour
{
    private readonly List<Rope> _ropes = [];
    private JobHandle _lastJob;

    public static bool HasInstance => Runtime.Current.State<Latest>().Manager.IsAlive();

    /// <summary>The scene's manager, made on first use.</summary>
    public static LanyraManager Instance
    {
        get
        {
            var latest = Runtime.Current.State<Latest>();
            if (!latest.Manager.IsAlive())
            {
                latest.Manager = new SceneObject(typeof(LanyraManager).FullName!).Add<LanyraManager>();
                Runtime.Current.Scene.Spawn(latest.Manager.SceneObject);
            }
            return latest.Manager;
        }
    }

    public void RegisterRope(Rope rope) => _ropes.Add(rope);

    public void RemoveRope(Rope rope) => _ropes.Remove(rope);

    internal void CompleteJobs() => _lastJob.Complete();

    protected override void OnFrame()
    {
        // Ropes take a whole step each frame, so they would swing on through a pause.
        if (Time.DeltaTime == 0)
            return;

        _lastJob = default;
        for (var i = 0; i < _ropes.Count; i++)
            _lastJob = _ropes[i].UpdateRope(_lastJob);
    }

    private sealed class Latest
    {
        public LanyraManager? Manager { get; set; }
    }
}

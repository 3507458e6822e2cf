using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Testing.Game;

namespace Housecat.Dev.Sessions;

/// <summary>Notices a character whose day has come to a halt.</summary>
internal sealed class StuckWatch
{
    /// <summary>Seconds. Far longer than anything that a character does on purpose.</summary>
    private const float Patience = 120f;

    private readonly Dictionary<ActorAI, (string? Row, float Since)> _days = [];
    private Scene? _scene;

    /// <summary>Call now and then. Returns who has been at one thing for too long, and at what.</summary>
    public string? Find(Scene scene, float now)
    {
        // Whoever lived in an earlier scene would keep all of it in memory.
        if (_scene != scene)
            _days.Clear();
        _scene = scene;
        foreach (var actor in scene.FindAll<ActorAI>())
        {
            var row = actor.RunningRow("Day");
            if (actor.IsHeld || !_days.TryGetValue(actor, out var day) || day.Row != row)
                _days[actor] = (row, now);
            else if (now - day.Since > Patience)
                return $"{actor.Personality} has been at \"{row}\" for {Patience} s.";
        }

        return null;
    }
}

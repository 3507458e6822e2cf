/*
 * Tracks places through presence areas and combines them with path requests. Entering an area only
 * notes a possible place; TryToCompletePath makes it current, and leaving the area or falling
 * clears it. SetTargetLocation turns a place id into a position for the path search. Construct has
 * to come before OnEnable, which subscribes to the ragdoll, and OnWake before the first request,
 * which passes on the callback stored there.
 */
using Housecat.Engine.Navigation;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Characters.Anatomy.Navigation;

/// <summary>Knows at which named place the actor is, and finds its paths.</summary>
public sealed partial class ActorLocator : ActorModule, IStateDataProvider
{
    /// <summary>
    /// Both special values are negative because code here takes any id from 0 up as a real place.
    /// </summary>
    public const int UnknownLocation = -1;

    /// <summary>Stands for a target that is a position and no named place.</summary>
    public const int FreePosition = -2;

    internal DistanceCheckAgent actorDistanceCheckAgent;
    internal int currentLocationState;

    private readonly Dictionary<int, LocationPointTag> _locations = [];
    private readonly Dictionary<DistanceCheckArea, LocationPointTag> _areas = [];
    private ActorRagdoll _actorRagdoll;
    /// <summary>
    /// The place whose area was entered last. Walking through an area sets it without touching
    /// CurrentLocation.
    /// </summary>
    private int _possibleLocation;

    public int Order => 0;

    /// <summary>
    /// It changes only when a walk ends inside a place's area, or the actor leaves the area or falls.
    /// </summary>
    public int CurrentLocation { get; private set; }

    public int TargetLocation { get; private set; }

    private Vector3 ActorPosition => _actorRagdoll.Rig.MovingBody.Position;

    public void Construct(ActorRagdoll actorRagdoll) => _actorRagdoll = actorRagdoll;

    /// <summary>
    /// Reports the place reached, not the one headed for or merely passed through.
    /// </summary>
    public void GetData(StateMap world) => world.TryAdd(currentLocationState, CurrentLocation);

    /// <summary>
    /// Needs the table that OnStart fills: an id without a place in it throws KeyNotFoundException.
    /// </summary>
    public void SetTargetLocation(int location)
    {
        if (location == UnknownLocation)
            throw new ArgumentException("Unknown is utility and cant be used as target location");

        SetTargetPosition(ActorPosition, _locations[location].Point.Position, force: false);
        // Has to follow the call above, which sets TargetLocation to FreePosition whenever it
        // starts a search.
        TargetLocation = location;
    }

    public void ResetCurrentPoint() => CurrentLocation = UnknownLocation;

    /// <summary>
    /// Ends the walk wherever the actor is: Completed inside a known place's area, otherwise Empty
    /// with CurrentLocation unchanged. Either state lets the same target be searched for again
    /// without force.
    /// </summary>
    public void TryToCompletePath()
    {
        var isAtLocation = _possibleLocation >= 0;
        if (isAtLocation)
            CurrentLocation = _possibleLocation;
        LocatorPathState = isAtLocation ? LocatorPathState.Completed : LocatorPathState.Empty;
        ClearPath();
    }

    protected override void OnWake()
    {
        _modifiers = GetAll<PathModifier>();
        _onPathReady = OnPathReady;
    }

    protected override void OnStart()
    {
        // Add throws on a duplicate, so two places in a scene can't share an id or an area.
        foreach (var point in Scene.FindAll<LocationPointTag>())
        {
            _locations.Add(point.PointTag, point);
            _areas.Add(point.DistanceCheckArea, point);
        }
    }

    protected override void OnEnable()
    {
        Navigation.GraphsUpdated += OnGraphsUpdated;
        actorDistanceCheckAgent.OnAgentInArea += OnEnteredArea;
        actorDistanceCheckAgent.OnAgentLeaveArea += OnLeftArea;
        _actorRagdoll.OnFall += ResetCurrentPoint;
    }

    protected override void OnDisable()
    {
        Navigation.GraphsUpdated -= OnGraphsUpdated;
        actorDistanceCheckAgent.OnAgentInArea -= OnEnteredArea;
        actorDistanceCheckAgent.OnAgentLeaveArea -= OnLeftArea;
        _actorRagdoll.OnFall -= ResetCurrentPoint;
    }

    /// <summary>
    /// Once a target has been asked for, a changed graph may have made its path invalid, so it is
    /// searched for again.
    /// </summary>
    private void OnGraphsUpdated()
    {
        if (NeedToSearchPath)
            RegeneratePath();
    }

    /// <summary>
    /// Areas that belong to no place are ignored.
    /// </summary>
    private void OnEnteredArea(DistanceCheckArea area)
    {
        if (_areas.TryGetValue(area, out var point))
            _possibleLocation = point.PointTag;
    }

    private void OnLeftArea(DistanceCheckArea area)
    {
        // Clearing both keeps a later TryToCompletePath from making a place current after the
        // actor has left it.
        if (_areas.ContainsKey(area))
            _possibleLocation = CurrentLocation = UnknownLocation;
    }
}

/*
 * Relays what plants, the aquarium, cooking, liquids, surfaces, attachers, scene transitions and
 * the cat's voice report. InitHouse attaches the lambdas at scene entry and passes its wiring on
 * to InitDevices, so EraseDataHouse cuts the devices as well. The group's name does not limit
 * where the events come from: the hub wires the group in every scene, so food cooked or a surface
 * touched elsewhere is relayed here too, and cutting the house cuts those relays with it.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Application.Transitions;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Aquariums;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Basketballs;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Claws;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Dishes;
using Housecat.Game.Props.FlowerPots;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Liquids;
using Housecat.Game.Props.Liquids.Streams;
using Housecat.Game.Props.Robots;
using Housecat.Game.Props.Toys;
using Housecat.Game.World.Areas;

namespace Housecat.Game.World.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action<FlowerPot>? OnPotGetPlant;
    public event Action<FlowerPot>? OnPotLostPlant;
    /// <summary>
    /// The plant's own report, with both sides of the pair, while OnPotGetPlant is the pot's and
    /// carries the pot alone. They come from separate prop events and the hub sets no order between
    /// them, so a listener to both must be ready to hear of one planting twice.
    /// </summary>
    public event Action<Plant, FlowerPot>? OnPlantAttached;
    public event Action<Plant, FlowerPot>? OnPlantDeAttached;
    public event Action? OnFoodFish;
    public event Action? OnCatInWater;
    public event Action? OnWaterTouched;
    public event Action<AquariumFish>? OnFishCaught;
    public event Action<SurfaceMarker>? OnDropSomethingInWater;
    public event Action<Balloon>? OnBalloonDestroyed;
    public event Action<int>? OnBasketBallScored;
    public event Action<PetRobotEmotion>? OnRobotEmotionChanged;
    /// <summary>
    /// The object that was wetted comes first, then the flow that reached it.
    /// </summary>
    public event Action<SceneObject, LiquidFlow>? OnLiquidFlowWet;
    /// <summary>
    /// The list is passed on as the checker gave it, with no copy made here, so treat it as
    /// read-only and copy it before keeping it.
    /// </summary>
    public event Action<DishChecker, List<Food>>? OnFoodCountChanged;
    public event Action<Dish>? OnDishCreated;
    public event Action<Hob>? OnHobOn;
    public event Action<Hob>? OnHobOff;
    /// <summary>
    /// Follows the flow's curve: this is raised from OnCurveDrawed and its counterpart from
    /// OnCurveErased, not from the component being enabled or disabled.
    /// </summary>
    public event Action<LiquidFlow>? OnLiquidFlowEnabled;
    public event Action<LiquidFlow>? OnLiquidFlowDisabled;
    public event Action<LiquidContainer>? OnLiquidContainerBoiling;
    public event Action<LiquidContainer>? OnLiquidContainerIsEmpty;
    /// <summary>
    /// Full also names a flow, which boiling and empty do not.
    /// </summary>
    public event Action<LiquidContainer, LiquidFlow>? OnLiquidContainerIsFull;
    /// <summary>
    /// Tells the kind of food and its states but not which Food object changed, so two foods of one
    /// type cannot be told apart. The area may be null, and a listener must allow for that.
    /// </summary>
    public event Action<FoodType, FunctionalArea?, FreezeState, CookState>? OnFoodCookStateChanged;
    public event Action<FoodType>? OnFoodCut;
    /// <summary>
    /// The marker may be null, so check it before use. Reports made while the line is still being
    /// drawn come through OnClawDrawing, which belongs to the outside wiring.
    /// </summary>
    public event Action<SurfaceMarker?>? OnClawLineDrawed;
    public event Action<Edible>? OnEdibleEaten;
    public event Action<SceneType>? OnTransitionActivated;
    public event Action<SurfaceMarker>? OnDynamicObjectOnFloor;
    public event Action<SurfaceMarker>? OnDynamicObjectLeaveFloor;
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceTouch;
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceDeTouch;
    public event Action<ArticulationAttacher>? OnArticulationAttacherAttached;
    public event Action<ArticulationAttacher>? OnArticulationAttacherDeAttached;
    public event Action<Breakable>? OnBreakableBreak;
    public event Action? OnCatMeow;

    /// <summary>
    /// Expects a wiring made for the scene just entered. The lambdas are not kept anywhere here, so
    /// they cannot be taken off again with -=, and nothing in this method guards against a second
    /// call, which would attach a second set.
    /// </summary>
    private void InitHouse(PropWiring wire)
    {
        wire.All<Balloon>(prop => prop.OnBalloonDestroyed += balloon => wire.To(OnBalloonDestroyed)?.Invoke(balloon));
        wire.One<BasketballScoreCounter>(prop =>
            prop.OnBallChecked += score => wire.To(OnBasketBallScored)?.Invoke(score)
        );
        wire.One<PetRobot>(prop => prop.OnEmotionChanged += emotion => wire.To(OnRobotEmotionChanged)?.Invoke(emotion));
        wire.All<DishChecker>(prop =>
            prop.OnFoodCountChanged += (dish, foods) => wire.To(OnFoodCountChanged)?.Invoke(dish, foods)
        );
        wire.One<DishCreator>(prop => prop.OnDishCreated += dish => wire.To(OnDishCreated)?.Invoke(dish));
        wire.All<Hob>(prop =>
        {
            prop.OnHobOn += hob => wire.To(OnHobOn)?.Invoke(hob);
            prop.OnHobOff += hob => wire.To(OnHobOff)?.Invoke(hob);
        });
        InitDevices(wire);
        wire.All<FlowerPot>(prop =>
        {
            prop.OnPotGetPlant += pot => wire.To(OnPotGetPlant)?.Invoke(pot);
            prop.OnPotLostPlant += pot => wire.To(OnPotLostPlant)?.Invoke(pot);
        });
        wire.All<Plant>(prop =>
        {
            prop.OnPlantAttached += (plant, pot) => wire.To(OnPlantAttached)?.Invoke(plant, pot);
            prop.OnPlantDeAttached += (plant, pot) => wire.To(OnPlantDeAttached)?.Invoke(plant, pot);
        });
        // Three of these five reports only say that something happened; the caught fish and the
        // dropped marker come with theirs.
        wire.One<AquariumWater>(prop =>
        {
            prop.OnFoodFish += () => wire.To(OnFoodFish)?.Invoke();
            prop.OnCatInWater += () => wire.To(OnCatInWater)?.Invoke();
            prop.OnWaterTouched += () => wire.To(OnWaterTouched)?.Invoke();
            prop.OnFishCaught += fish => wire.To(OnFishCaught)?.Invoke(fish);
            prop.OnDropSomethingInWater += marker => wire.To(OnDropSomethingInWater)?.Invoke(marker);
        });
        wire.All<LiquidFlow>(prop =>
        {
            prop.OnFlowOnObject += (wetted, flow) => wire.To(OnLiquidFlowWet)?.Invoke(wetted, flow);
            prop.OnCurveDrawed += flow => wire.To(OnLiquidFlowEnabled)?.Invoke(flow);
            prop.OnCurveErased += flow => wire.To(OnLiquidFlowDisabled)?.Invoke(flow);
        });
        wire.All<LiquidContainer>(prop =>
        {
            prop.OnBoiling += container => wire.To(OnLiquidContainerBoiling)?.Invoke(container);
            prop.OnIsEmpty += container => wire.To(OnLiquidContainerIsEmpty)?.Invoke(container);
            prop.OnIsFull += (container, flow) => wire.To(OnLiquidContainerIsFull)?.Invoke(container, flow);
        });
        // Slices are hidden until their food is cut.
        wire.All<Food>(
            prop =>
            {
                prop.OnCookStateChanged += (type, area, freeze, cook) =>
                    wire.To(OnFoodCookStateChanged)?.Invoke(type, area, freeze, cook);
                prop.OnFoodCut += type => wire.To(OnFoodCut)?.Invoke(type);
            },
            inactiveToo: true
        );
        wire.All<ClawLineDrawer>(prop => prop.OnLineDrawn += marker => wire.To(OnClawLineDrawed)?.Invoke(marker));
        // Inactive edibles are asked for as well, so one that is switched on after scene entry can
        // still report that it was eaten.
        wire.All<Edible>(
            prop => prop.OnEdibleEaten += eaten => wire.To(OnEdibleEaten)?.Invoke(eaten),
            inactiveToo: true
        );
        wire.All<TransitionAction>(prop =>
            prop.OnSceneTransitionActivated += scene => wire.To(OnTransitionActivated)?.Invoke(scene)
        );
        wire.All<ArticulationAttacher>(prop =>
        {
            prop.OnChildAttached += key => wire.To(OnArticulationAttacherAttached)?.Invoke(key);
            prop.OnChildDetached += key => wire.To(OnArticulationAttacherDeAttached)?.Invoke(key);
        });
        // Grab and release of these same markers are attached in InitButcherShop, so a change to
        // how markers are wired has to be made in both places.
        wire.All<SurfaceMarker>(prop =>
        {
            prop.OnFloorCollisionEnter += marker => wire.To(OnDynamicObjectOnFloor)?.Invoke(marker);
            prop.OnFloorCollisionExit += marker => wire.To(OnDynamicObjectLeaveFloor)?.Invoke(marker);
            prop.OnSurfaceTouch += (paw, marker) => wire.To(OnSurfaceTouch)?.Invoke(paw, marker);
            prop.OnSurfaceDeTouch += (paw, marker) => wire.To(OnSurfaceDeTouch)?.Invoke(paw, marker);
        });
        // The second argument of OnBreak is dropped, so a listener that needs it must subscribe to
        // the Breakable itself.
        wire.All<Breakable>(prop => prop.OnBreak += (broken, _) => wire.To(OnBreakableBreak)?.Invoke(broken));
        wire.One<CatVoice>(cat => cat.OnMeow += () => wire.To(OnCatMeow)?.Invoke());
    }
}

/*
 * Turns mischief around a passer-by into behaviour in three stages. FeelsMischief gives the mind
 * sensors that set plain facts, Conclusions combines those into Offended, Alarmed and AtEase, and
 * the two table methods add actions that wait for these conclusions. A mind needs all three
 * stages, for the actions never look at the sensed water, claws or fire directly.
 */
using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.Minds;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.People.Glances;
using Housecat.Game.Characters.StreetPeople;
using static Housecat.Content.Characters.Minds.PersonFacts;
using static Housecat.Content.Characters.StreetPeople.StreetFacts;

namespace Housecat.Content.Characters.StreetPeople;

/// <summary>
/// What all passers-by mind: water, paws, whatever is thrown at them or broken beside them, and fire.
/// </summary>
internal static class StreetReactions
{
    /// <summary>
    /// AtEase rests on the two conclusions before it: a soaking makes him Offended, and so not
    /// AtEase. Alarmed also asks for !Panicked, so a fire that still burns after he has panicked no
    /// longer keeps him from being at ease.
    /// </summary>
    public static CombineData[] Conclusions =>
        [
            Offended.WhenAny(Soaked, WasSwiped, SawTooMuchLand, HeardCrash),
            Alarmed.WhenAll(FireNearby, !Panicked),
            AtEase.WhenAll(!Fallen, !Offended, !Alarmed),
        ];

    extension(Mind mind)
    {
        public void FeelsMischief(ActorBody body)
        {
            // Soaking, swipes and crashes all carry the same Grudge timeout, so these offences are
            // held for equally long.
            mind.Sense(new SoakedSensor { _state = Soaked, _timeout = PersonSenses.Grudge });
            mind.Sense(new CatSwipeSensor { _state = WasSwiped, _timeout = PersonSenses.Grudge });
            mind.Sense(
                new BrokenObjectSensor
                {
                    _state = HeardCrash,
                    _timeout = PersonSenses.Grudge,
                    _ears = body.MovingBody.Transform,
                }
            );
            mind.Sense(new FireNearbySensor { _fireNearbyState = FireNearby });
            mind.Sense(new CatThrownObjectSensor());
            mind.Sense(new LitterSensor { justLandedState = SawSomethingLand, tooManyLandedState = SawTooMuchLand });
        }
    }

    extension(ActionTable table)
    {
        // The conditions exclude each other: panic needs !Offended, so somebody both soaked and
        // near a fire takes offence first. Pass seated for people on a seat, as both actions are
        // told of it.
        public ActionTable MindsMischief(bool seated = false)
        {
            var offence = new TakeOffenceAction { _isSeated = seated, _resetState = Idled };
            var panic = new PanicAction
            {
                _panickingState = Panicking,
                _panickedState = Panicked,
                _isSeated = seated,
            };

            // csharpier-ignore
            return table
                .Urgent("Take offence", offence, when: [!Fallen, Offended],           then: [!Offended, AtEase])
                .Urgent("Panic",        panic,   when: [!Fallen, !Offended, Alarmed], then: [!Alarmed, AtEase]);
        }

        // Needs AtEase, so a thud gets no glance from anyone fallen, offended or alarmed. Its
        // effect clears the fact, so that one landing is not frowned at again and again.
        public ActionTable GlancesAtMischief() =>
            table.Urgent(
                "Frown at a thud",
                new LookAtThrownHitSideAction(),
                when: [AtEase, SawSomethingLand],
                then: [!SawSomethingLand]
            );
    }
}

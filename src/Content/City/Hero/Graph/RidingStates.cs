/*
 * Adds the seat, the ways in and the ways out for each kind of vehicle to the body layer. A
 * trigger together with the VehicleType number picks the state; a way in ends in the seat, a way
 * out ends in the grounded state. The local functions build state and clip event, and return the
 * transition from the layer so that the caller can add further conditions.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>Into every kind of vehicle, in its seat, and out of it.</summary>
static class RidingStates
{
    /// <summary>
    /// The middle name goes into the get_in_, force_in_, jump_out_ and get_out_ clips. A new row
    /// needs them all, or HeroClips throws while the graph is built.
    /// </summary>
    static readonly (VehicleType Vehicle, string Clips, string Seat)[] kinds =
    [
        (VehicleType.Car, "car", "sit_drive"), (VehicleType.Motorbike, "motorcycle", "sit_motorcycle"),
        (VehicleType.Bicycle, "bicycle", "sit_bicycle"),
        (VehicleType.Tank, "tank", "sit_tank"), (VehicleType.Copter, "helicopter", "sit_helicopter"), (VehicleType.Boat, "boat", "sit_boat"),
        (VehicleType.Mech, "mech", "sit_mech"),
    ];

    public static void Add(Layer body, State grounded, HeroClips clips)
    {
        var riding = body.Group("Riding");
        foreach (var (vehicle, name, seat) in kinds)
        {
            int number = (int)vehicle;
            bool hasSides = vehicle is VehicleType.Car or VehicleType.Motorbike or VehicleType.Bicycle;
            // The car gets "_left" and "_right", motorbike and bicycle "" and "_right", the others
            // "" for both.
            string left = vehicle == VehicleType.Car ? "_left" : "", right = hasSides ? "_right" : left;
            var sit = riding.State($"Sit{vehicle}", clips.Round(seat));
            // Three ways share the GetIn trigger and each asks for less than the one before: both
            // flags clear, then only ForceGet clear, then neither. Keep them from narrow to wide.
            Way("GetIn", "GetIn", $"get_in_{name}{left}", "StartTweak", 0.66f).Unless("CharacterLeftFromVehicle").Unless("ForceGet");
            Way("GetInRight", "GetIn", $"get_in_{name}{right}", "StartTweak", 0.7f).Unless("ForceGet");
            Way("ForceIn", "GetIn", $"force_in_{name}", "StartTweak", 0.73f);
            body.To(sit, 0).On("StartInCar").Equal("VehicleType", number);

            Out("JumpOut", clips[$"jump_out_{name}"]).When("JumpOut");
            StepOut("GetOut", $"get_out_{name}{left}").Unless("CharacterLeftFromVehicle");
            StepOut("GetOutRight", $"get_out_{name}{right}");

            Transition Way(string state, string trigger, string clip, string operation, float share)
            {
                var movement = clips[clip];
                // Set directly as a share of the clip, unlike the events given to the HeroClips
                // indexer, which are in seconds.
                movement.Events = [new ClipEvent(share, operation)];
                var way = riding.State(state + vehicle, movement);
                way.To(sit, 0.2f).After(0.97f);
                return body.To(way, 0.15f).On(trigger).Equal("VehicleType", number);
            }

            Transition StepOut(string state, string clip)
            {
                var movement = clips[clip];
                // The same share from which Out lets him walk off, so the event and the earliest
                // exit fall together.
                movement.Events = [new ClipEvent(AnimationController.StandsAfter, "ExitAnimEnd")];
                return Out(state, movement);
            }

            Transition Out(string state, Clip movement)
            {
                var way = riding.State(state + vehicle, movement);
                // If he is moving he may leave as soon as he stands; otherwise the clip plays to
                // 0.95.
                way.To(grounded, 0.2f).After(AnimationController.StandsAfter).When("IsMoving");
                way.To(grounded, 0.25f).After(0.95f);
                return body.To(way, 0.15f).On("GetOut").Equal("VehicleType", number);
            }
        }
    }
}

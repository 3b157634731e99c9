/*
 * Measures how loud people and cars are near the hero, all on one stage, one after the other. Each
 * case gives the ear a name, a target level and an action that moves the session on, and the ear
 * measures just while that action runs. Hear takes the loudest 0.4 s, HearAll the mean. The ear's
 * filter outlives a case, so it is set anew for the horn and the siren and emptied at the end.
 */
using Game.Tests;
using Game.Traffic;
using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Bench;

/// <summary>People and cars that the hero meets, one alone.</summary>
static class Company
{
    public static void Hear(Ear ear)
    {
        using var stage = new HeroStage(things: static () =>
            [CitySounds.Effects(), new("Ways") { new NavigationSurface(AgentKind.People, 60) }, HeroStage.NoStreets(), new("Air") { new StepsAround() }]);
        var play = stage.Play;
        play.Advance(1);
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        foreach (string who in (string[])["Student", "Businessman", "Grandfather", "Mechanic"])
        {
            var person = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf(who), new(0, 0, 2), Quaternion.Identity);
            play.Advance(2);
            ear.Hear($"hello, 2 m: {who}", -26, () =>
            {
                person.NPCPhrases!.TalkPhraseOfType(TalkingObject.PhraseType.Greeting, surely: true);
                play.Advance(1.5f);
            });
            if (who == "Student")
                ear.HearAll("somebody walks past", -38, () =>
                {
                    // Eight metres at 1.4 m/s in steps of 1/60 s make about 343 pictures, or 5.7
                    // s, with the closest point halfway.
                    for (float way = -4; way < 4; way += 1.4f / 60)
                    {
                        person.Transform.Position = new(way, 0, 2);
                        play.Advance(1 / 60f);
                    }
                });
            // Given back before the next one is fetched for the same spot, so that one voice is
            // heard at a time.
            PoolManager.Instance.ReturnToPool(person);
        }
        ear.Only = "horn";
        ear.Hear("horn of another, 3 m", -16, () =>
        {
            PointSoundManager.Instance!.PlaySoundAtPoint(eye.Position + new Vector3(0, 0, 3), TypeOfSound.Klaxon);
            play.Advance(1);
        });
        ear.Only = "siren";
        var patrol = HeroStage.Park<DrivableVehicle>(CityCars.PoliceCar, x: 0, z: eye.Position.Z + 20);
        var siren = patrol.Object.FindBelow<PoliceSiren>()!;
        siren.SirenAudioSource!.Sound = siren.SirenSound;
        siren.SirenAudioSource.Play();
        ear.HearAll("siren, 20 m", -20, () => play.Advance(8));
        ear.Only = "";
    }
}

/*
 * Builds a noon garden and then tells a story in it, as a sequence of acts and requests to the
 * child. PutSet places the scenery, flowers and friends and ends with PutWeather, which adds the
 * cloud and all that is wet. Tell needs these already, because it reads cloud.Object and
 * flowers[2].Object while it lists the steps, not only when they play. The small graph builders
 * below it start an errand on the cloud and wait until it is no longer busy. The lawn's green
 * follows the share of flowers that are fresh.
 */
using Game.Characters.Faces;

namespace Places.Stories.TicklishCloud;

/// <summary>Zuri wants to water the flowers, and conjures a cloud as small as a pillow. It rains only on Vavo, until the child finds out that it is ticklish.</summary>
public sealed class TicklishCloud : StoryScene
{
    /// <summary>
    /// One entry for each flower. The length also sets how many taps "Tickle it" asks for, and that
    /// request has five spoken lines to match, so a sixth flower needs a sixth line.
    /// </summary>
    static readonly (string Petal, string Note)[] Bed =
        [("#FF7FA8", Sounds.Flower_1), ("#FFD04A", Sounds.Flower_2), ("#B48CF5", Sounds.Flower_3), ("#FF8E5E", Sounds.Flower_4), ("#6FC3F7", Sounds.Flower_5)];

    /// <summary>
    /// Filled from left to right in PutSet, before PutWeather hands it to the cloud.
    /// </summary>
    readonly List<ThirstyFlower> flowers = [];
    SceneObject lawn = null!, parasol = null!, below = null!, outThere = null!, vavosPlace = null!, besideVavo = null!, hat = null!, drop = null!, bloom = null!;
    LittleCloud cloud = null!;
    Rainbow rainbow = null!;
    Soaked vavo = null!, zuri = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Stories/TicklishCloud"];

    /// <summary>
    /// The order matters: rainbow, flowers and both friends have to stand before PutWeather runs,
    /// as it uses them all.
    /// </summary>
    protected override void PutSet()
    {
        Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#1F8AF0"), Color.Of("#5CBEF9"), Color.Of("#D4F3FF")) { SunPlace = new(3, 7.6f), SunSize = 2.2f, Sun = Color.Of("#FFF9D0") });
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.14f, 1.07f, 0.9f), new(56, 22, 0)));
        lawn = NoonGarden.Put(Put("Garden"));
        rainbow = Put("Rainbow").Add<Rainbow>(r => (r.Eye, r.Object.Position) = (Eye, new(0, -1.6f, 14)));
        (Put("Sunflower").Position, Find("Watering can")!.Position) = (Spot(0.24f) + new Vector3(0, -0.05f, 2.3f), Spot(0.215f) + new Vector3(0, -0.03f, 0.75f));
        Find("Sunflower")!.Add<SunBather>();
        for (var i = 0; i < Bed.Length; i++)
        {
            // The bed runs from 0.285 to 0.565 in steps of 0.07. Flowers 1 and 3 stand 0.22
            // further back, which makes a zigzag.
            var flower = Put("Flower", Spot(0.285f + i * 0.07f) + new Vector3(0, -0.03f, i % 2 * 0.22f));
            // The first three get side -1, the last two side 1. Heights alternate between 0.53 and
            // 0.61.
            flowers.Add(flower.Add<ThirstyFlower>(f => (f.Petal, f.Note, f.Side, f.Tall) = (Bed[i].Petal, Bed[i].Note, i < 3 ? -1 : 1, 0.53f + i % 2 * 0.08f)));
        }
        (parasol = Put("Parasol")).Position = Spot(0.87f) + new Vector3(0, -0.03f, 0.32f);
        NoonGarden.Parasol(parasol);
        // Zuri comes first and Vavo second: PutWeather takes them as Friends[0] and Friends[1].
        PutFriend(CharacterNamesEnum.Zuri, 0.14f);
        PutFriend(CharacterNamesEnum.Vavo, 0.72f);
        (vavosPlace, below, outThere, besideVavo) = (Mark("Vavo's place", 0.72f, 0), Mark("Below the parasol", 0.87f, 0), Mark("Away", 0.36f, -0.55f), Mark("Beside Vavo", 0.68f, 0.4f));
        PutWeather();
    }

    void PutWeather()
    {
        // Only its place and its parent matter here. Drop and bloom hang on the hat's parent,
        // beside the hat, so they move along with that parent.
        hat = Friends[1].Get<CharacterCustomization>()!.groupTargets[0];
        var small = Put("Little cloud");
        (small.Active, small.Position) = (false, Spot(0.3f) + new Vector3(0, 1.45f, -0.1f));
        cloud = small.Add<LittleCloud>(c => (c.Flowers, c.Rainbow) = (flowers, rainbow));
        // Only Vavo is tied to the cloud. Zuri gets wet in Shakes, where her level is set
        // directly.
        vavo = Friends[1].Add<Soaked>(s => s.Cloud = cloud);
        zuri = Friends[0].Add<Soaked>();
        drop = new("Drop on his nose", hat.Parent) { LocalPosition = new(0, 0.1f, 0.29f), Active = false };
        drop.Show("Water", Forms.Ball(0.034f, 20), default, "#8FD8FF", ink: 2).LocalScale = new(1, 1.3f, 0.7f);
        // The scale of zero hides the flower and also tells Bloom that it has not opened yet.
        bloom = new("Bloom", hat.Parent) { LocalPosition = hat.LocalPosition + new Vector3(0.1f, -0.03f, 0), LocalAngles = new(0, 180, 10), LocalScale = default };
        bloom.Add<ThirstyFlower>(f => (f.Petal, f.Tall, f.Leafy) = ("#FF7FA8", 0.19f, false));
        // The lawn starts at 0, the same measure that Waters later raises to 1.
        NoonGarden.Refresh(lawn, 0);
    }

    protected override void Tell()
    {
        Act("Noon", () => [Pause(1), Vavo.Say(Voices.TicklishCloud_hot, GestureTypeEnum.WavingHands), Zuri.Say(Voices.TicklishCloud_rain, GestureTypeEnum.ShowBig)]);
        // The first tap lets a drop fall on Vavo's nose, the second brings the cloud. The
        // otherwise branch does neither.
        Ask("Magic", Zuri, InteractType.Tap, times: 2,
            wish: () => [Near(Zuri), Zuri.Say(Voices.TicklishCloud_magic, GestureTypeEnum.CallForAction)],
            each: () => [Far(), Zuri.Gesture(GestureTypeEnum.CastRain), OneAfterTheOther(Drips(), Then(cloud.Appear))],
            otherwise: () => [Far(), Zuri.Say(Voices.TicklishCloud_self), Zuri.Gesture(GestureTypeEnum.CastRain)]);

        // Appear is called here too, because the story can arrive without the two taps. After two
        // taps it is the second call, so Appear has to bear being repeated. The cloud gets fond of
        // the hat only after both friends have spoken about it.
        Act("As small as a pillow", () =>
        [
            Then(cloud.Appear), Near(Zuri, cloud.Object), Pause(0.8f), Zuri.Say(Voices.TicklishCloud_small, GestureTypeEnum.ShowSmall), Far(), Vavo.Say(Voices.TicklishCloud_sweet, GestureTypeEnum.Hugs),
            Then(() => cloud.Fond = hat), Pause(2), Near(Vavo, cloud.Object), Vavo.Say(Voices.TicklishCloud_onlyMe)
        ]);
        Act("It follows him", () =>
        [
            Far(), Vavo.Run(outThere), Vavo.Say(Voices.TicklishCloud_wait, GestureTypeEnum.WavingHands), Together(Vavo.Run(vavosPlace), Zuri.Laugh()), Vavo.TurnToChild()
        ]);
        // The goal is the middle one of the five flowers.
        Ask("Take it to the flowers", cloud.Object, InteractType.Drag, towards: flowers[2].Object,
            wish: () => [Zuri.Say(Voices.TicklishCloud_drag, GestureTypeEnum.CallForAction)],
            each: () => [Pause(2.3f), Vavo.Say(Voices.TicklishCloud_back)],
            otherwise: () => [Zuri.Say(Voices.TicklishCloud_shoo, GestureTypeEnum.WavingHands), Finishes(cloud.FlyOff), Vavo.Say(Voices.TicklishCloud_back)]);

        // Linger comes before the run: placed after it, it would start only when Vavo already
        // stands below.
        Act("Under the parasol", () =>
        [
            Vavo.Say(Voices.TicklishCloud_idea, GestureTypeEnum.PointFingerVertical), Then(() => cloud.Linger(2.6f)), Vavo.Run(below), Vavo.TurnToChild(), Vavo.Say(Voices.TicklishCloud_dry),
            Pause(1.6f), Vavo.Say(Voices.TicklishCloud_under), Zuri.Laugh()
        ]);
        // Each tap waters one flower while, 1.2 seconds later, the next of the five lines is
        // spoken; the step ends when both are through. The otherwise branch waters the whole bed
        // in one go.
        Ask("Tickle it", cloud.Object, InteractType.Tap, times: Bed.Length,
            wish: () => [Zuri.Say(Voices.TicklishCloud_tap, GestureTypeEnum.CallForAction)],
            each: () =>
            [
                Together(Waters(cloud.WaterNext), new InTurn(Pause(1.2f), OneAfterTheOther(
                    Zuri.Say(Voices.TicklishCloud_ticklish), Vavo.Say(Voices.TicklishCloud_funny), Zuri.Say(Voices.TicklishCloud_smaller), Zuri.Say(Voices.TicklishCloud_one), Vavo.Say(Voices.TicklishCloud_last))))
            ],
            otherwise: () => [Vavo.Say(Voices.TicklishCloud_sneeze), Vavo.Gesture(GestureTypeEnum.Apchoe), Waters(cloud.WaterAll), Vavo.Say(Voices.TicklishCloud_last)]);

        // WaterAll runs again whichever way the request ended, so the story goes on from the same
        // garden.
        Act("Only giggles", () => [Waters(cloud.WaterAll), Vavo.Say(Voices.TicklishCloud_pity, GestureTypeEnum.HandBreeding), Zuri.Say(Voices.TicklishCloud_giggles)]);
        // Three taps need three entries, so the two after Vavo's remark are mere short pauses.
        // Paint is wrapped in a lambda because a method with an optional parameter does not
        // convert to an Action by itself.
        Ask("What comes out now?", cloud.Object, InteractType.Tap, times: 3,
            wish: () => [Zuri.Say(Voices.TicklishCloud_now, GestureTypeEnum.CallForAction)],
            each: () => [Finishes(() => cloud.Paint()), OneAfterTheOther(Vavo.Say(Voices.TicklishCloud_colours), Pause(0.2f), Pause(0.2f))],
            otherwise: () => [Zuri.Say(Voices.TicklishCloud_wind), Finishes(() => cloud.Paint(all: true))]);

        Act("Sorry", () =>
        [
            Zuri.Say(Voices.TicklishCloud_rainbow, GestureTypeEnum.JoyJumpWithClap), Zuri.Walk(besideVavo), Near(Zuri, Vavo, cloud.Object), Zuri.Turn(Vavo), Zuri.Feel(EmotionTypeEnum.Shame),
            Zuri.Say(Voices.TicklishCloud_sorry), Vavo.Say(Voices.TicklishCloud_watered), Then(Bloom), Pause(1.2f), Zuri.Say(Voices.TicklishCloud_bloom, GestureTypeEnum.JoyJumpWithClap)
        ]);
        // Both branches are the same, as the next act needs the shaking done either way.
        Ask("Shake yourself", Vavo, InteractType.Tap,
            wish: () => [Vavo.Say(Voices.TicklishCloud_shake, GestureTypeEnum.CallForAction)],
            each: () => [Shakes()], otherwise: () => [Shakes()]);
        Act("It sleeps", () =>
        [
            Near(Zuri, Vavo, cloud.Object), Then(cloud.Sleep), Pause(1), Vavo.Feel(EmotionTypeEnum.Joy, 5), Vavo.Say(Voices.TicklishCloud_asleep), Zuri.TurnToChild(), Zuri.Say(Voices.TicklishCloud_snow, GestureTypeEnum.HandNearMouthR),
            Vavo.Feel(EmotionTypeEnum.Shock), Vavo.Say(Voices.TicklishCloud_ohNo), Far(), Together(Zuri.Wave(), Vavo.Wave())
        ]);
    }

    /// <summary>
    /// The errand must make the cloud busy at once, or the wait is over before anything has
    /// happened. The full name is needed because Act alone means the scene's own method here.
    /// </summary>
    GraphNode Finishes(Action errand) => new InTurn(Then(errand), Engine.Graphs.Act.WaitUntil(() => !cloud.Busy));
    /// <summary>The whole garden becomes greener with each flower.</summary>
    GraphNode Waters(Action errand) => new InTurn(Finishes(errand), Then(() => NoonGarden.Refresh(lawn, flowers.Count(f => f.Fresh) / (float)flowers.Count)));

    /// <summary>
    /// Zuri is splashed 0.8 seconds into the dance, not at its start, and both laugh only when
    /// dance and protest are over.
    /// </summary>
    GraphNode Shakes() => new InTurn(
        Far(), Then(vavo.ShakeOff), Together(Vavo.Gesture(GestureTypeEnum.DanceRotate), new InTurn(Pause(0.8f), Then(() => zuri.Level = 0.9f), Role.LetAllFinish(), Zuri.Say(Voices.TicklishCloud_wet, GestureTypeEnum.HeadRetraction))),
        Together(Zuri.Laugh(), Vavo.Laugh()));

    /// <summary>It stays on his nose while he speaks of it. Zuri, whom the child taps for it, may still protest.</summary>
    GraphNode Drips() => new InTurn(
        Then(() => LittleCloud.Drip(hat.Position + new Vector3(0, 0.7f, -0.25f), 0.85f, 1, rainbow.Object)), Pause(0.5f), Then(() => drop.Active = true), Pause(0.2f),
        Role.LetAllFinish(), Vavo.Say(Voices.TicklishCloud_drop), Then(() => drop.Active = false));

    void Bloom()
    {
        // Compares with the zero scale from PutWeather. Once the flower has grown, another call
        // changes nothing.
        if (bloom.LocalScale != default) return;
        // BackOut shoots a little past full size and then settles.
        bloom.ScaleTo(1, 0.9f).Ease(Ease.BackOut);
        // This flower is not in the list of the bed, so its drink does not count for the lawn.
        bloom.Get<ThirstyFlower>()!.Drink();
    }
}

using Game.Characters.Faces;
using Game.Characters.PointsOfInterest;

namespace Places.Playground;

/// <summary>The things that one friend does alone in his free time, and their places.</summary>
static class Pastimes
{
    public static readonly Vector3 Berries = new(-1.35f, 0, -0.45f), Snail = new(-0.6f, 0, -0.62f), Drum = new(0.45f, 0, -0.25f), Cushion = new(1.3f, 0, -0.25f);
    public static readonly Vector3 BesideBush = new(0.28f, 0, 0.42f), DownFromDrum = Drum + new Vector3(-0.2f, 0, -0.5f);
    static readonly Role Actor = new(POIController.Actor);

    static GraphTask GoTo(Vector3 place) => Actor.Does((who, done) => new CharacterCommandMove(who, place, MoveType.Walk, done));
    static GraphTask TurnTo(Vector3 place) => Actor.Does((who, done) => new CharacterCommandRotateTo(who, place, done));
    static GraphTask Poke(SceneObject thing, float strength = 1) => Act.Call(() => thing.GetBelow<Springy>()?.Poke(strength));

    /// <summary>He sniffs until he sneezes, and then picks a berry.</summary>
    public static GraphNode[] Sniff(SceneObject bush) =>
    [
        GoTo(Berries + BesideBush), TurnTo(Berries), Actor.Feel(EmotionTypeEnum.Interest, 2), Actor.Gesture(GestureTypeEnum.Sniff),
        Actor.Gesture(GestureTypeEnum.Sniff), Poke(bush), Actor.Gesture(GestureTypeEnum.Sneeze), Poke(bush, 2), Actor.Feel(EmotionTypeEnum.Joy),
        Actor.Does((who, done) => new CharacterCommandFakeTakeItem(who, bush, done)), Actor.Gesture(GestureTypeEnum.EatApple)
    ];

    /// <summary>He watches the snail, and the snail stretches to look at him.</summary>
    public static GraphNode[] Watch(SceneObject snail) =>
    [
        GoTo(Snail + new Vector3(0.25f, 0, 0.42f)), TurnTo(Snail), Actor.Feel(EmotionTypeEnum.Surprise, 2), Actor.Gesture(GestureTypeEnum.Squat), Actor.Gesture(GestureTypeEnum.ShowSmall),
        Act.Call(() => snail.ScaleTo(new Vector3(0.8f, 1.25f, 0.8f), 0.25f).Then(() => snail.ScaleTo(Vector3.One, 0.6f).Ease(Ease.ElasticOut))),
        Actor.Gesture(GestureTypeEnum.Hello), Actor.Feel(EmotionTypeEnum.Joy)
    ];

    public static GraphNode[] Bounce(SceneObject drum)
    {
        var top = Drum + new Vector3(0, Playthings.DrumTop, 0);
        GraphTask Jump(Vector3 to, JumpTypeEnum way) => Actor.Does((who, done) => new CharacterCommandJump(who, to, done, way));
        GraphNode[] Hop(string sound) => [Jump(top, JumpTypeEnum.InPlace), Poke(drum), Act.Call(() => drum.PlayOnce(sound))];
        return
        [
            GoTo(Drum + new Vector3(-0.1f, 0, 0.6f)), Jump(top, JumpTypeEnum.Forward), TurnTo(Drum - new Vector3(0, 0, 50)), .. Hop(Sounds.Drum_1), Actor.Feel(EmotionTypeEnum.Excitation, 4), .. Hop(Sounds.Drum_2), .. Hop(Sounds.Drum_1),
            .. Hop(Sounds.Drum_3), .. Hop(Sounds.Drum_2), Jump(DownFromDrum, JumpTypeEnum.Forward)
        ];
    }

    public static GraphNode[] Rest(SceneObject cushion) =>
    [
        GoTo(Cushion + new Vector3(0, 0, -0.5f)), TurnTo(Cushion - new Vector3(0, 0, 50)),
        Actor.Does((who, done) => new CharacterCommandSitStartWithJump(who, Cushion + new Vector3(0, Playthings.CushionTop, -0.05f), done)), Poke(cushion), Actor.Feel(EmotionTypeEnum.Bored, 3),
        Actor.Gesture(GestureTypeEnum.Yawn), Act.Wait(2.5f), Actor.Feel(EmotionTypeEnum.Joy), Actor.Does((who, done) => new CharacterCommandSitEnd(who, done))
    ];
}

using Game.Characters.PointsOfInterest;

namespace Places.Stories.SecretParty;

/// <summary>What the friends busy themselves with while the child helps: points of interest, between which they wander by themselves.</summary>
public sealed class Preparations : Component
{
    static readonly Role Actor = new(POIController.Actor);

    POIService Service => Object.Get<POIService>() ?? Object.Add<POIService>();

    /// <param name="stand">Where one stands to reach the thing.</param>
    public void Add(SceneObject thing, Vector3 stand, params GestureTypeEnum[] does)
    {
        var point = new SceneObject($"{thing.Name} point", Object);
        point.Add<GraphOwner>(g => g.Plan = VisitPlan.Of(() =>
        [
            Actor.Does((who, done) => new CharacterCommandMove(who, stand + Aside(who.CharacterName), MoveType.Walk, done)), Actor.Does((who, done) => new CharacterCommandRotateTo(who, thing.Position, done)),
            Act.Call(() => thing.Get<Springy>()?.Poke()), .. does.Select(gesture => Actor.Gesture(gesture))
        ]));
        point.Add<POIController>(p => (p.POI_name, p.EnabledCharacters) = (thing.Name, POICharacterNamesEnum.Zimble | POICharacterNamesEnum.Zuri | POICharacterNamesEnum.Vavo));
    }

    /// <summary>Two often meet at the same thing or on the way. So each has a place of his own before it, and they pass one behind the other.</summary>
    static Vector3 Aside(CharacterNamesEnum who) => who switch { CharacterNamesEnum.Zuri => new(0.05f, 0, -0.35f), CharacterNamesEnum.Vavo => new(0.35f, 0, 0.2f), _ => default };

    /// <summary>Looks busy from now on.</summary>
    public void Begin(params IEnumerable<SceneObject> friends)
    {
        Object.Active = true;
        Service.RestoreAgents(friends.Select(friend => friend.Get<CharacterBehaviorController>()!));
    }

    /// <summary>The script needs them again.</summary>
    public void End(params IEnumerable<SceneObject> friends)
    {
        foreach (var friend in friends) Service.CancelForCharacter(friend.Get<CharacterBehaviorController>()!);
    }
}

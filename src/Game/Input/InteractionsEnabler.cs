namespace Game.Input;

/// <summary>Switches the interaction layers of friends on and off for a caller.</summary>
public static class InteractionsEnabler
{
    public static void EnableInteractionLayerForCharacter(object owner, CharacterBehaviorController character, LayerEnum layer, bool enable) =>
        character.Object.Get<InteractLayerController>()?.GetLayer(layer).EnableLayer(owner, enable);

    public static void EnableNodeInteractionLayerForCharacter(object owner, CharacterBehaviorController character, bool enable) =>
        EnableInteractionLayerForCharacter(owner, character, LayerEnum.NodeLayer, enable);

    public static void EnableScenarioInteractionLayerForCharacter(object owner, CharacterBehaviorController character, bool enable) =>
        EnableInteractionLayerForCharacter(owner, character, LayerEnum.ScenarioLayer, enable);

    public static void EnableNodeInteractionLayerForAllCharacters(object owner, bool enable)
    {
        if (ServiceLocator.Resolve<ISceneController>() is not { } scene) return;
        foreach (var character in scene.CharacterControllers) EnableNodeInteractionLayerForCharacter(owner, character, enable);
    }
}

namespace Game.DevTools.Builds;

/// <summary>Names the things on a blackboard that have a component of some type: those that a task's parameter could mean.</summary>
public static class TypesFilterForBlackboard
{
    public static string[] GetVariableNames(Param parameter) => parameter.Board is { } board ? GetVariableNames(parameter.Type, board) : [];

    public static string[] GetVariableNames(Type type, Blackboard variables) =>
        [.. variables.Names.Where(name => variables.Get<object>(name) is SceneObject thing && thing.All<Component>().Any(type.IsInstanceOfType))];
}

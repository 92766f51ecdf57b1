// What a script is told to use: a thing, or the name of one on its blackboard.
global using Thing = Engine.Graphs.Param<Engine.Core.SceneObject?>;

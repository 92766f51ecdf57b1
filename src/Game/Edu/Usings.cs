// The parts of an exercise know each other.
global using Game.Edu.Flow;
global using Game.Play.Kit;
global using Game.Edu.Slots;
global using Game.Edu.Layouts;
global using Game.Edu.Data;
global using Game.Edu.Elements;
global using Game.Edu.Places;

namespace Engine.Drawing;

/// <summary>Anything with a colour that motions can change.</summary>
public interface ITinted
{
    Color Tint { get; set; }
}

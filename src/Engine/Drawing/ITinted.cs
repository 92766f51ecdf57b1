namespace Engine.Drawing;

/// <summary>Whatever shows itself in a colour that motions can change.</summary>
public interface ITinted
{
    Color Tint { get; set; }
}

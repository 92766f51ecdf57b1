/*
 * Pairs two whole numbers, compared by value; both can be reassigned.
 */
namespace Game.Core.Data;

public record struct IntVector(int x, int y);

/*
 * Phases of Rope.Late; in decreasing the rope is held taut, in dragDecreasing it shrinks.
 */
namespace RopeNamespace;

public enum State { disabled, increasing, straightening, decreasing, dragDecreasing }

namespace RooftopRedline.Engine.Desktop;

/// <summary>The parts of a polished room in the order in which they are drawn. What is mirrored has panes that one can't see through.</summary>
enum PolishedPass { Mirrored, Solid, Floors, Panes }

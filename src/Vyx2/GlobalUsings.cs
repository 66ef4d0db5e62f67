global using Engine;
global using Zephra.Core;

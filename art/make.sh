#!/bin/bash
# Makes assets/ again from nothing, or only what is named: art/make.sh [people|vehicles|machines|interface|city|sound ...].
# Installs its tools from the system's packages first. Neither the build nor the tests need any of this.
set -euo pipefail
cd "$(dirname "$(readlink -f "$0")")"
assets=$(readlink -f ../assets)
export PYTHONDONTWRITEBYTECODE=1

tools=(blender vorbis-tools python3-scipy python3-fonttools python3-cairosvg python3-pil fonts-inter)
if ! dpkg -s "${tools[@]}" >/dev/null 2>&1; then
    root=$([ "$(id -u)" = 0 ] || echo sudo)
    $root apt-get update -q
    $root apt-get install -qy --no-install-recommends "${tools[@]}"
fi

model() { blender -b --factory-startup --python-exit-code 1 -P "$1" -- "$2" >/dev/null; }

# Waits for all that was started, and fails if one of them has.
finish() { while [ -n "$(jobs -p)" ]; do wait -n; done; }

people() { model people/people.py "$assets/People"; }

vehicles() { for kit in car two_wheelers others; do model "vehicles/$kit.py" "$assets/Cars" & done; finish; }

machines()
{
    for kit in armed mechs transformer; do model "machines/$kit.py" "$assets/Machines" & done
    model machines/bosses.py "$assets/Bosses" &
    model machines/weapons.py "$assets/Weapons" &
    model machines/portraits.py "$assets/Interface/Pictures/Weapons" &
    model machines/wrecks.py "$assets/Wrecks" &
    model machines/worn.py "$assets/Worn" &
    model machines/things.py "$assets" &
    finish
    /usr/bin/python3 machines/table.py "$assets"
}

interface()
{
    /usr/bin/python3 interface/make.py /usr/share/fonts/opentype/inter
    /usr/bin/python3 plan/game_map.py
}

city()
{
    model city/lockup.py "$assets/City"
    city/make.sh || echo "Look at the faults above."
}

sound() { /usr/bin/python3 sound/make.py; }

for kit in "${@:-people vehicles machines interface city sound}"; do
    for part in $kit; do
        echo "$part"
        $part
    done
done
